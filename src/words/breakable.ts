/** Longer than most lines in large letters. */
const LONG = 24;

/**
 * A text whose long mail addresses break between their names, not within one. Who gave no name is
 * called by their address.
 */
export function breakable(text: string): string {
  if (!text.includes("@")) return text;
  return text.replace(/\S+/g, (word) => {
    if (word.length < LONG) return word;
    const server = word.lastIndexOf("@") + 1;
    return word.slice(0, server).replace(/[@.]/g, "$&\u200b") + word.slice(server);
  });
}
