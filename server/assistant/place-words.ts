/** What people say around a place that they name, or in its stead. */
const IDLE =
  /^(?:what|what's|whats|how|how's|hows|is|are|will|be|it|the|an?|me|my|us|like|for|of|to|in|here|there|area|please|tell|show|give|now|this|next|week|weekend)$/i;

/** The place that a question names after "in" or "near"; "" for "near me". */
export function placeIn(question: string): string {
  const [, named = ""] = /\b(?:in|near|around|at) (.+)$/i.exec(question.trim()) ?? [];
  const name = named.replace(/[?!.]+$/, "").replaceAll("’", "'");
  const words = name.trim().split(/\s+/);
  while (words.length > 0 && IDLE.test(words[0])) words.shift();
  while (words.length > 0 && IDLE.test(words[words.length - 1])) words.pop();
  return words
    .join(" ")
    .replace(/(?<=^|[\s-])\p{Ll}(?=\p{L}{2})/gu, (letter) => letter.toUpperCase());
}
