import { newTypedText, type TypedText } from "../../writer/tools/typed-text";
import type { Overlay } from "../shell-state";

const texts = new WeakMap<Overlay, TypedText>();

/** What the user has typed on an overlay: it waits there while others cover it, and goes with it. */
export function typedOn(overlay: Overlay): TypedText {
  const text = texts.get(overlay) ?? newTypedText();
  texts.set(overlay, text);
  return text;
}
