/** Shows that the assistant is at it. */
export function TypingBubble() {
  return null;
}
