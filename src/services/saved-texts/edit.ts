import type { mergeTexts } from "./merge-texts";

/** A saved text that the user changes. */
export interface Edit {
  /** The saved text on which it stands. */
  base: string;
  typed: string;
  /** What was given to the server and not answered yet, the oldest first: it may hold one of these. */
  sent: readonly Sending[];
}

interface Sending {
  /** What the field read. */
  typed: string;
  /** What was made of it, with the words of others. */
  text: string;
}

/** An edit with what the field now reads; none when that is the saved text again. */
export function typeOn(edit: Edit | undefined, saved: string, typed: string): Edit | undefined {
  const begun = edit ?? { base: saved, typed: saved, sent: [] };
  return typed === begun.base && begun.sent.length === 0 ? undefined : { ...begun, typed };
}

/** How two versions of one text become one. */
export type Merge = typeof mergeTexts;

/** For a value, like a name: the user's own counts, whatever others have written. */
export const keepOurs: Merge = (_, ours) => ours;

/** What the server is to hold, when it holds `theirs` now. */
export function textToSend(edit: Edit, theirs: string, merge: Merge): string {
  // A save that wasn't answered may have arrived: its words aren't somebody else's.
  const arrived = [...edit.sent].reverse().find(({ text }) => isMadeOf(theirs, edit.base, text));
  const { base, typed } = arrived ? standOn(edit, arrived, merge) : edit;
  return merge(base.trim(), typed.trim(), theirs.trim());
}

/** Whether a text shows all that a save has changed on its base. */
function isMadeOf(text: string, base: string, saved: string): boolean {
  const [there, before, after] = [text, base, saved].map((one) => new Set(one.match(/\S+/g)));
  const added = [...after].filter((word) => !before.has(word));
  const removed = [...before].filter((word) => !after.has(word));
  return added.every((word) => there.has(word)) && !removed.some((word) => there.has(word));
}

/** An edit that goes on from what was saved of it. */
const standOn = (edit: Edit, saved: Sending, merge: Merge): Edit => ({
  base: saved.text,
  typed:
    saved.typed.trim() === saved.text.trim()
      ? edit.typed
      : merge(saved.typed, edit.typed, saved.text),
  sent: [],
});

/** What is left of an edit once a save has ended: none, unless the user has typed on. */
export const afterSave = (edit: Edit, saved: Sending, merge: Merge): Edit | undefined =>
  edit.typed === saved.typed ? undefined : standOn(edit, saved, merge);
