import { fieldsOf } from "../http/json-record";
import { flag, optional, recordReader, text } from "../http/record-reader";
import { WRITER_SUGGESTION_MAX, type WriterSuggestionMode } from "./writer-catalog";
import {
  keepLocalAdditions,
  parseWriterSuggestions,
  resolveWriterSuggestions,
  serializeWriterSuggestions,
} from "./writer-lists";

/** Entries of a list that were added (true) or taken away (false). */
type Picks = Record<string, boolean>;

const readPicks = (sent: unknown): Picks =>
  Object.fromEntries(Object.entries(fieldsOf(sent)).map(([id, isOn]) => [id, flag(isOn)]));

export const readPickedList = recordReader({
  /** As the app last saw it in the store; "" when there was none. */
  text,
  /** What the server hasn't heard of. Without a single pick in it, nobody knows whose list it is. */
  picks: optional(readPicks),
});
export type PickedList = ReturnType<typeof readPickedList>;

/** The list after somebody has changed it to this text. */
export function pickInList(mode: WriterSuggestionMode, list: PickedList, text: string): PickedList {
  // Before the first pick a key offers a list of its own.
  const before = resolveWriterSuggestions(mode, list.text);
  const picks = picksBetween(before, parseWriterSuggestions(mode, text));
  // Another order is no pick.
  if (list.text && Object.keys(picks).length === 0) return { ...list, text };
  return { text, picks: { ...list.picks, ...picks } };
}

/** The list once the server has told its own ("" for none): that one, with what waits here. */
export function joinList(mode: WriterSuggestionMode, list: PickedList, theirs: string): PickedList {
  if (!theirs) return list.text ? { ...list, picks: list.picks ?? {} } : list;
  if (!list.picks) return { text: theirs };

  const known = parseWriterSuggestions(mode, theirs);
  const isPicked = Object.keys(list.picks).length > 0;
  const picks = isPicked ? list.picks : picksOnTop(known, parseWriterSuggestions(mode, list.text));
  if (Object.keys(picks).length === 0) return { text: theirs };
  return { text: serializeWriterSuggestions(mode, withPicks(known, picks)), picks };
}

/** The list once the server has heard of what waited by then. */
export function withoutTold({ text, picks }: PickedList, told: PickedList): PickedList {
  const left = Object.entries(picks ?? {}).filter(([id, isOn]) => told.picks?.[id] !== isOn);
  return left.length > 0 ? { text, picks: Object.fromEntries(left) } : { text };
}

function picksBetween(before: readonly string[], after: readonly string[]): Picks {
  const removed = before.filter((id) => !after.includes(id)).map((id) => [id, false]);
  const added = after.filter((id) => !before.includes(id)).map((id) => [id, true]);
  return Object.fromEntries([...removed, ...added]);
}

/** What a list has on top of the persona's; nothing when it is another list. */
const picksOnTop = (fromPersona: readonly string[], found: readonly string[]): Picks =>
  picksBetween(fromPersona, keepLocalAdditions(fromPersona, found) ?? fromPersona);

/** The last entry of a list stays, and a full one takes no more. */
function withPicks(list: readonly string[], picks: Picks): readonly string[] {
  const kept = list.filter((id) => picks[id] !== false);
  const added = Object.keys(picks).filter((id) => picks[id] && !list.includes(id));
  const joined = [...kept, ...added].slice(0, WRITER_SUGGESTION_MAX);
  return joined.length > 0 ? joined : list;
}
