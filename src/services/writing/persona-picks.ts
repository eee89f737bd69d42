/** The picks on the writer keys, as the user's persona holds them. */

import { isRefusal } from "../http/api-error";
import type { Session } from "../http/session";
import { fetchSelfPersona, patchSelfPersona, type SelfPersona } from "../persona/persona-client";
import { hearKnown, markTold, watchChoices } from "../shared-store/known-choices";
import type { Texts } from "../shared-store/shared-config";
import type { Choices } from "../shared-store/stored-choices";
import { joinList } from "./picked-list";
import {
  WRITER_SUGGESTION_MODES,
  WRITER_SUGGESTION_PREF_KEYS,
  WRITER_SUGGESTION_TRAIT_KEYS,
} from "./writer-catalog";
import { parseWriterSuggestions, suggestionsFromPersona, textOfPicks } from "./writer-lists";

/** The lists as the store would have them; "" for one that the persona lacks. */
export function picksOf(persona: SelfPersona): Texts {
  // An answer without anything of a persona tells nothing of its lists either.
  if (Object.values(persona).every((member) => member === undefined)) return {};
  return Object.fromEntries(
    WRITER_SUGGESTION_MODES.map((mode) => [
      WRITER_SUGGESTION_PREF_KEYS[mode],
      textOfPicks(mode, suggestionsFromPersona(mode, persona)),
    ]),
  );
}

/** The server takes whole lists: each is joined with the one that it has at that moment. */
export async function tellPicks(session: Session, choices: Choices): Promise<void> {
  const waiting = WRITER_SUGGESTION_MODES.filter((mode) => choices.lists[mode].picks);
  if (waiting.length === 0) return;

  const asked = watchChoices();
  // What can't be read now may be later, and the picks wait for it. What is refused never comes.
  const persona = picksOf(
    await fetchSelfPersona(session).catch((failure: unknown) => {
      if (isRefusal(failure)) return {};
      throw failure;
    }),
  );
  const lists = waiting.map((mode) => {
    const key = WRITER_SUGGESTION_PREF_KEYS[mode];
    const told = persona[key] ?? "";
    const theirs = hearKnown(session, key, told, asked) ? told : "";
    return { mode, theirs, text: joinList(mode, choices.lists[mode], theirs).text };
  });
  const changes = lists
    .filter(({ theirs, text }) => text !== theirs)
    .map(({ mode, text }) => [
      WRITER_SUGGESTION_TRAIT_KEYS[mode],
      parseWriterSuggestions(mode, text),
    ]);
  if (changes.length > 0) await patchSelfPersona(session, Object.fromEntries(changes));
  const texts = lists.map(({ mode, text }) => [WRITER_SUGGESTION_PREF_KEYS[mode], text]);
  await markTold(session, choices, Object.fromEntries(texts));
}
