import { keptWords } from "./kept-words";
import { mergeTexts } from "./merge-texts";

/**
 * A saved text that the user changes. Say "Tea" was saved, and somebody else has made "Old friend. Tea"
 * of it by now:
 *
 *                             base     given         typed         sent
 *   The user types            "Tea"    "Tea"         "Tea, late"
 *   and presses Save.         "Tea"    "Tea, late"   "Tea, late"
 *   The server is given
 *   "Old friend. Tea, late".  "Tea"    "Tea, late"   "Tea, late"   "Tea, late"
 *
 * Its answer ends the edit. Back in place of Save ends it too: the field reads as `given` again. When the
 * answer gets lost, the server's text tells the next time whether it comes from `sent` or still from `base`.
 */
export interface Edit {
  /** The saved text on which it was begun. */
  base: string;
  /** What the field read when Save was pressed last; the base before that. */
  given: string;
  /** What the field reads. */
  typed: string;
  /** What the field read when it was sent last, until that is answered. */
  sent?: string;
}

const isSame = (text: string, other: string) => text.trim() === other.trim();

/** An edit that has changed nothing is none. */
const unlessOver = (edit: Edit): Edit | undefined => {
  const { base, given, typed, sent } = edit;
  return sent === undefined && typed === given && isSame(given, base) ? undefined : edit;
};

export const typeOn = (edit: Edit | undefined, saved: string, typed: string) =>
  unlessOver({ ...(edit ?? { base: saved, given: saved }), typed });

/** What a field reads over its saved text. */
export const fieldText = (edit: Edit | undefined, saved: string) => edit?.typed ?? saved;

/** For Save. */
export const give = (edit: Edit) => unlessOver({ ...edit, given: edit.typed });

/** For Back: what was never given to Save goes. */
export const leave = (edit: Edit) => unlessOver({ ...edit, typed: edit.given });

/** Whether the server is to hear of it. */
export const isGiven = ({ base, given, sent }: Edit) => sent !== undefined || given !== base;

/** Whether there is something to save: also when the field reads as before, but the server may not. */
export const isUnsaved = (edit: Edit | undefined, saved: string) =>
  edit !== undefined && (edit.sent !== undefined || !isSame(edit.typed, saved));

/** What the server is to hold in place of `theirs`. */
export const textToSend = ({ base, given }: Edit, theirs: string, isValue: boolean) =>
  join(base, given, theirs, isValue).trim();

/** The server holds what was sent, as it reads in `kept`: the edit goes on from there. */
export function settle(edit: Edit, kept: string, isValue: boolean): Edit | undefined {
  const { sent, given, typed } = edit;
  if (sent === undefined) return edit;
  const [nowGiven, nowTyped] = [given, typed].map((text) => join(sent, text, kept, isValue));
  return unlessOver({ base: kept, given: nowGiven, typed: nowTyped });
}

/** The server holds `theirs`, which can show that what was sent has arrived, though nobody has said so. */
export function hear(edit: Edit, theirs: string, isValue: boolean): Edit | undefined {
  const { base, sent } = edit;
  if (sent === undefined) return edit;
  const hasArrived =
    isSame(sent, theirs) || (!isValue && countChanges(sent, theirs) < countChanges(base, theirs));
  return hasArrived ? settle(edit, theirs, isValue) : edit;
}

function countChanges(...texts: [string, string]): number {
  const [old, words] = texts.map((text) => text.trim().split(/\s+/));
  return old.length + words.length - 2 * keptWords(old, words).size;
}

/** Of a value, like a name, the user's own counts; in any other text the words of both stay. */
function join(base: string, ours: string, theirs: string, isValue: boolean): string {
  if (ours === base) return theirs;
  // With the blank at its end: the user may be typing on.
  if (isValue || isSame(base, theirs)) return ours;
  return mergeTexts(base.trim(), ours.trim(), theirs.trim());
}
