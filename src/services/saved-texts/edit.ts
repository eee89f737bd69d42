import type { mergeTexts } from "./merge-texts";

/** A saved text that the user changes. */
export interface Edit {
  /** The saved text on which it stands. */
  base: string;
  typed: string;
  /** What was given to the server and not answered yet, the oldest first: it may hold one of these. */
  sent: readonly Sending[];
}

export interface Sending {
  /** What the field read. */
  typed: string;
  /** What was made of it, with the words of others. */
  text: string;
  /** What the server held before. */
  over: string;
  merge: Merge;
}

/** An edit with what the field now reads; none when that is the saved text again. */
export function typeOn(edit: Edit | undefined, saved: string, typed: string): Edit | undefined {
  const begun = edit && !isHeld(edit, saved) ? edit : { base: saved, typed: saved, sent: [] };
  return typed === begun.base && begun.sent.length === 0 ? undefined : { ...begun, typed };
}

/** What a field reads over its saved text. */
export const fieldText = (edit: Edit | undefined, saved: string): string =>
  edit && !isHeld(edit, saved) ? edit.typed : saved;

/** Whether the saved text tells that an edit has arrived, though its save wasn't answered. */
const isHeld = ({ typed, sent }: Edit, saved: string): boolean =>
  sent.some((one) => one.typed === typed && hasArrived(one, saved.trim()));

/** Whether there is something to save: also when the field reads as before, but the server may not. */
export const isUnsaved = (edit: Edit | undefined, saved: string): boolean =>
  edit !== undefined &&
  !isHeld(edit, saved) &&
  [saved, ...edit.sent.map(({ text }) => text)].some((text) => text.trim() !== edit.typed.trim());

/** How two versions of one text become one. */
export type Merge = typeof mergeTexts;

/** For a value, like a name: the user's own counts, whatever others have written. */
export const keepOurs: Merge = (_, ours) => ours;

/** What the server is to hold, when it holds `theirs` now. */
export function textToSend(edit: Edit, theirs: string, merge: Merge): string {
  // A save that wasn't answered may have arrived: its words aren't somebody else's.
  const arrived = [...edit.sent].reverse().find((sending) => hasArrived(sending, theirs.trim()));
  const { base, typed } = arrived ? standOn(edit, arrived) : edit;
  return merge(base.trim(), typed.trim(), theirs.trim());
}

/** Whether the server's text is what was sent, or shows all that this has changed. */
function hasArrived({ over, text, merge }: Sending, theirs: string): boolean {
  if (theirs === text) return true;
  if (theirs === over || merge === keepOurs) return false;
  const [there, before, after] = [theirs, over, text].map(countWords);
  const changes = [...new Set([...before.keys(), ...after.keys()])]
    .map((word) => [there, before, after].map((words) => words.get(word) ?? 0))
    .filter(([, old, fresh]) => old !== fresh);
  return (
    changes.length > 0 &&
    changes.every(([now, old, fresh]) => (fresh > old ? now >= fresh : now <= fresh))
  );
}

function countWords(text: string): Map<string, number> {
  const counts = new Map<string, number>();
  for (const [word] of text.matchAll(/\S+/g)) counts.set(word, (counts.get(word) ?? 0) + 1);
  return counts;
}

/** An edit that goes on from what was saved of it. */
const standOn = (edit: Edit, { typed, text, merge }: Sending): Edit => ({
  base: text,
  typed: typed.trim() === text.trim() ? edit.typed : merge(typed, edit.typed, text),
  sent: [],
});

/** What is left of an edit once a save has ended: none, unless the user has typed on. */
export const afterSave = (edit: Edit, saved: Sending): Edit | undefined =>
  edit.typed === saved.typed ? undefined : standOn(edit, saved);
