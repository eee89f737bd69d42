const LONGEST = 48;

/** Names a task by its first message, cut between words. */
export function titleFrom(message: string): string {
  const words = message.replace(/\s+/g, " ").trim();
  const title = words.charAt(0).toUpperCase() + words.slice(1);
  if (title.length <= LONGEST) return title;
  return `${title.slice(0, LONGEST).replace(/[\s,.;:]+\S*$/, "")}…`;
}
