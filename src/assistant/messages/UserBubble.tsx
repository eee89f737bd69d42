/** What the user said. */
export function UserBubble(_: { text: string }) {
  return null;
}
