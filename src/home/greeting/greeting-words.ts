import { oneSpaced } from "../../words/one-spaced";
import { ended, sentence } from "../../words/sentence";

/** What the user is called on their home page. */
export const firstNameOf = (displayName: string): string =>
  displayName.trim().split(/\s+/)[0] || "you";

const UNKNOWN = "Tell the AI how you text";

/** How the user sounds, as a sentence: the server tells it as a list, and at times in quotes. */
export function voiceLine(voice: string): string {
  const words = oneSpaced(voice.trim().replace(/^["'“]+|["'”]+$/g, ""));
  return ended(sentence(withAnd(words) || UNKNOWN));
}

/** "warm, dry, direct" becomes "warm, dry, and direct". */
function withAnd(words: string): string {
  const parts = words
    .split(",")
    .map((part) => part.trim())
    .filter(Boolean);
  const last = parts.at(-1) ?? "";
  if (parts.length < 2 || /^(and|or)\b/i.test(last)) return words;
  return `${parts.slice(0, -1).join(", ")}, and ${last}`;
}
