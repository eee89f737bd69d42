/** Longer than most lines in large letters. */
const LONG = 24;

/**
 * A text whose long mail addresses break between their names, not within one. Who gave no name is
 * called by their address.
 */
export function breakable(text: string): string {
  if (!text.includes("@")) return text;
  return text.replace(/\S+/g, (word) =>
    word.length >= LONG && word.includes("@") ? word.replace(/@|\.(?=.*@)/g, "$&\u200b") : word,
  );
}
