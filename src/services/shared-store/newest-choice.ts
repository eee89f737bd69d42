import { oneOf, optional, recordReader, text } from "../http/record-reader";
import type { WriterSuggestionMode } from "../writing/writer-catalog";
import {
  keepLocalAdditions,
  parseWriterSuggestions,
  serializeWriterSuggestions,
} from "../writing/writer-lists";

/** What the app knows of a key that phone and server share. */
export const readChoice = recordReader({
  text,
  /**
   * "waiting" until the server has heard of it, "told" from then on. A list is "found" when it was in the
   * store before the server was first asked for its own.
   */
  state: oneOf("told", "waiting", "found"),
  /** What the server had after the choice was made: anything else has been chosen later. */
  before: optional(text),
});
export type Choice = ReturnType<typeof readChoice>;

/** Which choice counts once the server tells what it has. */
export function newestChoice(ours: Choice | undefined, theirs: string): Choice {
  const isTheirs =
    ours?.state !== "waiting" ||
    theirs === ours.text ||
    (ours.before !== undefined && ours.before !== theirs);
  return isTheirs ? { text: theirs, state: "told" } : { ...ours, before: theirs };
}

/** The same for a list of the writer keys, where "" is a persona that has none. */
export function newestPicks(mode: WriterSuggestionMode, ours: Choice, theirs: string): Choice {
  if (!theirs) return ours.text ? { ...ours, state: "waiting" } : ours;
  if (ours.state !== "found") return newestChoice(ours, theirs);

  const [own, persona] = [ours.text, theirs].map((list) => parseWriterSuggestions(mode, list));
  const extended = keepLocalAdditions(persona ?? [], own ?? []);
  return extended
    ? { text: serializeWriterSuggestions(mode, extended), state: "waiting" }
    : newestChoice(ours, theirs);
}
