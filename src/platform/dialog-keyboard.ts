import { codegenNativeCommands, type HostInstance, TextInput } from "react-native";
import { keyboardHeight } from "./keyboard";

interface FieldCommands {
  focus: (field: HostInstance) => void;
}

/** Unlike a field's own `focus`, this also asks for the keyboard when the field has the focus. */
const { focus } = codegenNativeCommands<FieldCommands>({ supportedCommands: ["focus"] });

/**
 * Brings the keyboard up for a field that has the focus as its dialog opens. The field asked for it
 * in vain, before the phone turned to the dialog's window. Nothing tells when that has happened.
 */
export function raiseKeyboard(): void {
  let asksLeft = 10;
  const timer = setInterval(() => {
    const field = TextInput.State.currentlyFocusedInput();
    if (keyboardHeight.get() > 0 || asksLeft === 0) return clearInterval(timer);
    asksLeft -= 1;
    if (field) focus(field);
  }, 100);
}
