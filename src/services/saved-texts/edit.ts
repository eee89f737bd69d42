import { withoutTurns } from "../../words/without-turns";
import { fieldsOf, textOf } from "../http/json-record";
import { keptWords } from "./kept-words";
import { mergeTexts } from "./merge-texts";
import { wordsOf } from "./words-of";

/**
 * A saved text that the user changes. Say it reads "Tea", and somebody else has made "Old friend. Tea" of
 * it, which the user hasn't seen yet:
 *
 *                                    base    given        typed        sent
 *   The user types "Tea, late",      "Tea"   "Tea"        "Tea, late"
 *   presses Save,                    "Tea"   "Tea, late"  "Tea, late"
 *   and "Old friend. Tea, late"
 *   is on its way to the server.     "Tea"   "Tea, late"  "Tea, late"  "Tea, late"
 *
 * The answer ends the edit; what was typed meanwhile becomes one that stands on `sent`. Back, pressed in
 * place of Save, ends it too: the field reads as `given` again. When the answer gets lost, the server's text
 * shows the next time whether it comes from `sent` or `base`.
 *
 * The server keeps no blanks at the ends, and neither does anything here but `typed`: who has typed one goes
 * on right behind it.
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
  /** Why the last save has failed, until the next one. */
  failure?: unknown;
}

/** From the phone's store. Of a save that was under way nobody has heard how it ended. */
export function readEdit(stored: unknown): Edit {
  const { base, given, typed, sent } = fieldsOf(stored);
  const edit = { base: textOf(base), given: textOf(given), typed: textOf(typed) };
  return fail(typeof sent === "string" ? { ...edit, sent } : edit, new Error());
}

/** Whether a save has something to do: also when the text is as before, but the server may hold another. */
export const isGiven = ({ base, given, sent }: Edit) => sent !== undefined || given !== base;

/** Whether an edit changes more than the blanks around its text. */
export const hasWords = (edit: Edit) => isGiven(edit) || edit.typed.trim() !== edit.base;

/** An edit that changes nothing is none. */
const unlessOver = (edit: Edit): Edit | undefined =>
  isGiven(edit) || edit.typed !== edit.base ? edit : undefined;

export function typeOn(edit: Edit | undefined, saved: string, typed: string): Edit | undefined {
  const base = saved.trim();
  return unlessOver({ ...(edit && hasWords(edit) ? edit : { base, given: base }), typed });
}

/** What a field reads over its saved text. */
export function fieldText(edit: Edit | undefined, saved: string): string {
  if (!edit) return saved;
  return hasWords(edit) ? edit.typed : edit.typed.replace(edit.base, () => saved.trim());
}

/** For Save. The text becomes what the server's answer will read: else that would look like somebody else's. */
export function give(edit: Edit): Edit | undefined {
  const typed = withoutTurns(edit.typed);
  return unlessOver({ ...edit, given: typed.trim(), typed, failure: undefined });
}

/** Its save has failed: whoever comes back to it is told. */
export const fail = (edit: Edit, failure: unknown): Edit =>
  isGiven(edit) ? { ...edit, failure } : edit;

/** Whoever has put the saved text back after a save that failed doesn't want that one any more. */
export const takeBack = (edit: Edit) =>
  edit.typed.trim() === edit.base ? unlessOver({ ...edit, given: edit.base }) : edit;

/** For Back: what was never given to Save goes. */
export function leave(edit: Edit): Edit | undefined {
  const wanted = takeBack(edit);
  return wanted && unlessOver({ ...wanted, typed: wanted.given });
}

/** Whether the user has something to save. */
export const isUnsaved = (edit: Edit | undefined, saved: string) =>
  edit !== undefined && (edit.sent !== undefined || fieldText(edit, saved).trim() !== saved.trim());

/**
 * What the server is to hold in place of `theirs`. Of a value, like a name, the user's own counts; in any
 * other text the words of both stay.
 */
export function textToSend({ base, given }: Edit, theirs: string, isValue: boolean): string {
  return isValue && given !== base ? given : mergeTexts(base, given, theirs.trim());
}

/**
 * The server holds what was sent. What was typed since goes on from there; what others have written beside
 * it joins that only on its way to the server, so that no field changes under who types in it.
 */
export const settle = (edit: Edit) =>
  edit.sent === undefined
    ? edit
    : unlessOver({ base: edit.sent, given: edit.given, typed: edit.typed });

/** Whether the server's text comes from what was sent, though nobody has said that it arrived. */
export function hasArrived({ base, sent }: Edit, theirs: string, isValue: boolean): boolean {
  if (sent === undefined) return false;
  if (sent === theirs.trim()) return true;
  if (isValue) return false;
  // Others may have written on since: then all that the user has changed is there still.
  const [before, ours, now] = [base, sent, theirs].map(wordsOf);
  const added = wordsMissingIn(before, ours);
  const removed = wordsMissingIn(ours, before);
  const [oursThere, oldThere] = [ours, before].map((text) => keptWords(text, now));
  const isAdded = added.every((at) => oursThere.has(at));
  const isRemoved = !removed.some((at) => oldThere.has(at));
  return added.length + removed.length > 0 && isAdded && isRemoved;
}

/** The places of the words of a text that another one lacks. */
function wordsMissingIn(other: readonly string[], text: readonly string[]): number[] {
  const kept = keptWords(text, other);
  return [...text.keys()].filter((at) => !kept.has(at));
}
