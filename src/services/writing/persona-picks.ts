/** The picks on the writer keys, as the user's persona holds them. */

import type { Session } from "../http/session";
import { fetchSelfPersona, patchSelfPersona, type SelfPersona } from "../persona/persona-client";
import { type Texts, takeOver, watchChoices } from "../shared-store/known-choices";
import {
  WRITER_SUGGESTION_MODES,
  WRITER_SUGGESTION_PREF_KEYS,
  WRITER_SUGGESTION_TRAIT_KEYS,
} from "./writer-catalog";
import {
  parseWriterSuggestions,
  serializeWriterSuggestions,
  suggestionsFromPersona,
} from "./writer-lists";

/** The lists as the store would have them; "" for one that the persona lacks. */
export const picksOf = (persona: SelfPersona): Texts =>
  Object.fromEntries(
    WRITER_SUGGESTION_MODES.map((mode) => {
      const picks = suggestionsFromPersona(mode, persona);
      const text = picks.length > 0 ? serializeWriterSuggestions(mode, picks) : "";
      return [WRITER_SUGGESTION_PREF_KEYS[mode], text];
    }),
  );

export async function takeOverPicks(session: Session): Promise<void> {
  const asked = watchChoices();
  await takeOver(session, picksOf(await fetchSelfPersona(session)), asked);
}

/** Gives false: a persona's lists don't tell whether others have changed. */
export async function tellPicks(session: Session, texts: Texts): Promise<false> {
  const lists = WRITER_SUGGESTION_MODES.flatMap((mode) => {
    const text = texts[WRITER_SUGGESTION_PREF_KEYS[mode]];
    return text ? [[WRITER_SUGGESTION_TRAIT_KEYS[mode], parseWriterSuggestions(mode, text)]] : [];
  });
  await patchSelfPersona(session, Object.fromEntries(lists));
  return false;
}
