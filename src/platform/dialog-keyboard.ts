import { codegenNativeCommands, type HostInstance, TextInput } from "react-native";
import { keyboardHeight } from "./keyboard";

interface FieldCommands {
  focus: (field: HostInstance) => void;
}

/** Unlike a field's own `focus`, this also asks for the keyboard when the field has the focus. */
const { focus } = codegenNativeCommands<FieldCommands>({ supportedCommands: ["focus"] });

/**
 * Brings the keyboard up for a field that has the focus as its dialog opens, which is drawn now; the answer ends
 * it. The field asked for it in vain, before the phone turned to the dialog's window. Nothing tells when that has
 * happened.
 */
export function raiseKeyboard(): () => void {
  // Beneath a dialog a field keeps the focus, and would get the keyboard once that has closed.
  const fieldBelow = TextInput.State.currentlyFocusedInput();
  let asksLeft = 15;
  const timer = setInterval(() => {
    const field = TextInput.State.currentlyFocusedInput();
    if (keyboardHeight.get() > 0 || asksLeft === 0) return clearInterval(timer);
    asksLeft -= 1;
    if (field && field !== fieldBelow) focus(field);
  }, 100);
  return () => clearInterval(timer);
}
