import { bareAddress, firstWebAddress, wordsAround } from "../../words/web-address";
import type { NewFind } from "./finds-client";

/** In signs. A saved note may be longer: other pages put the mood before it. */
export const LONGEST_NOTE = 2000;

/** What a typed or pasted text asks to keep: a link, with the words around it as its note, or a text. */
export function typedFind(typed: string): { find: NewFind; note: string } {
  const text = typed.trim();
  const bare = bareAddress(text);
  if (bare) return { find: { url: bare, source_app: "kiru" }, note: "" };
  const url = firstWebAddress(text);
  const note = url && wordsAround(url, text);
  const find = url ? { url } : { text };
  // As another app shares a link within a long text.
  return note.length > LONGEST_NOTE
    ? { find: { url, text, source_app: "kiru" }, note: "" }
    : { find: { ...find, source_app: "kiru" }, note };
}
