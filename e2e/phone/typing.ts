/** The field that is typed in, and the keyboard that comes and goes with it. */
import type { Drawn, ScreenSize } from "./drawn";
import type { NativeState } from "./native-state";

const KEYBOARD = 300;
/** So long a keyboard waits for another field. */
const WAITS_MS = 80;

/** `raise` tells the script of a view's event, `tell` of one of the phone's. */
export function createTyping(
  { width, height }: ScreenSize,
  stateOf: (view: Drawn) => NativeState,
  raise: (view: Drawn, event: string, payload?: object) => void,
  tell: (event: string, payload: unknown) => void,
) {
  let field: Drawn | undefined;
  let keyboard = 0;

  function raiseKeyboard(to: number): void {
    if (to === keyboard) return;
    keyboard = to;
    const end = { screenX: 0, screenY: height - to, width, height: to };
    const payload = { easing: "keyboard", duration: 0, endCoordinates: end };
    tell(to ? "keyboardDidShow" : "keyboardDidHide", payload);
  }
  function leave(): void {
    field = undefined;
    setTimeout(() => field || raiseKeyboard(0), WAITS_MS);
  }
  function focus(view: Drawn): void {
    if (view.props.editable === false) return;
    if (field?.tag !== view.tag) {
      if (field) raise(field, "topBlur");
      field = view;
      raise(view, "topFocus");
    }
    setTimeout(() => field && raiseKeyboard(KEYBOARD));
  }
  /** Letters that were typed meanwhile stay (ReactEditText.kt). */
  function setText(view: Drawn, text: unknown, letters: unknown): void {
    const state = stateOf(view);
    if (typeof text === "string" && Number(letters ?? 0) >= state.letters) state.text = text;
  }

  return {
    focus,
    setText,
    /** The field may have gone with its page. One that rests sends the keyboard away (TextView.setEnabled). */
    follow(views: readonly Drawn[]): void {
      const now = views.find(({ tag }) => tag === field?.tag);
      if (field && !now) leave();
      else if (now?.props.editable === false) raiseKeyboard(0);
    },
    /** Letters come as a whole text, as from a keyboard that completes words. */
    write(view: Drawn, text: string): void {
      const state = stateOf(view);
      state.text = text;
      state.letters += 1;
      raise(view, "topChange", { text, eventCount: state.letters });
    },
    /** By the phone's back, which leaves the focus where it is. */
    lowerKeyboard(): boolean {
      const isUp = keyboard > 0;
      raiseKeyboard(0);
      return isUp;
    },
    keyboardHeight: () => keyboard,
    commands: {
      focus,
      blur(view: Drawn) {
        if (field?.tag !== view.tag) return;
        raise(view, "topBlur");
        leave();
      },
      setTextAndSelection: (view: Drawn, [letters, text]: unknown[]) =>
        setText(view, text, letters),
    },
  };
}
