import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { textOf } from "../http/json-record";
import { anybodyAt, type Session } from "../http/session";
import type { PersonaAnswers, SelfPersona } from "../persona/persona-client";
import { keepChoice, settleChoices } from "../shared-store/choices";
import { chooseInList, propose, takeOver } from "../shared-store/known-choices";
import type { SharedConfig } from "../shared-store/shared-config";
import { picksOf } from "./persona-picks";
import { WRITER_SUGGESTION_PREF_KEYS, type WriterSuggestionMode } from "./writer-catalog";
import {
  parseWriterSuggestions,
  resolveWriterSuggestions,
  seedFromWizardLanguage,
  serializeWriterSuggestions,
  toggleWriterSuggestion,
} from "./writer-lists";

/** The three lists as the shared store has them. */
export type WriterListTexts = Pick<
  SharedConfig,
  "translate_languages" | "rewrite_styles" | "humanize_styles"
>;

const NOBODY = anybodyAt("");

/** Stores a list for the keyboard; gives the stored text. */
export async function writeWriterSuggestions(
  mode: WriterSuggestionMode,
  picks: readonly string[],
): Promise<string> {
  const text = serializeWriterSuggestions(mode, picks);
  await setSharedItem(WRITER_SUGGESTION_PREF_KEYS[mode], text);
  return text;
}

export const writeTranslateLanguages = (languages: readonly string[]) =>
  writeWriterSuggestions("translate", languages);

/** Starts the translate list with the user's own language; gives the text stored afterwards. */
export async function seedTranslateLanguagesIfUnset(
  answers?: PersonaAnswers,
  session = NOBODY,
): Promise<string> {
  const stored = await getSharedItem(WRITER_SUGGESTION_PREF_KEYS.translate);
  const seed = seedFromWizardLanguage(textOf(answers?.language));
  if (parseWriterSuggestions("translate", stored).length > 0 || seed.length === 0) return stored;
  await propose(session, "translate", serializeWriterSuggestions("translate", seed));
  return getSharedItem(WRITER_SUGGESTION_PREF_KEYS.translate);
}

/**
 * Brings the keyboard's lists and the persona's in step: on both sides the last choice wins. Picks from
 * before this phone knew the persona are kept where they stand on top of its list.
 *
 * @param asked from `watchChoices`, called before the persona was asked for
 */
export async function syncWriterSuggestionsFromPersona(
  persona: SelfPersona,
  session: Session,
  asked: number,
): Promise<WriterListTexts> {
  await takeOver(session, picksOf(persona), asked);
  await seedTranslateLanguagesIfUnset(persona.wizard_answers, session);
  // Nobody waits for it: the keyboard can change its lists meanwhile.
  void settleChoices(session);
  const { translate, rewrite, humanize } = WRITER_SUGGESTION_PREF_KEYS;
  const lists = [translate, rewrite, humanize].map(getSharedItem);
  const [translate_languages = "", rewrite_styles = "", humanize_styles = ""] =
    await Promise.all(lists);
  return { translate_languages, rewrite_styles, humanize_styles };
}

/** Keeps the user's picks here and in the persona; gives the text that is stored. */
export async function saveWriterSuggestions(
  mode: WriterSuggestionMode,
  picks: readonly string[],
  session = NOBODY,
): Promise<string> {
  const key = WRITER_SUGGESTION_PREF_KEYS[mode];
  await keepChoice(session, key, serializeWriterSuggestions(mode, picks));
  return getSharedItem(key);
}

/**
 * Has a pick on the list or off it, here and in the persona, and leaves the others as they are by then; gives the
 * text that is stored.
 */
export async function saveWriterPick(
  session: Session,
  mode: WriterSuggestionMode,
  pick: string,
  isOn: boolean,
  language?: string,
): Promise<string> {
  await chooseInList(session, mode, (text) => {
    const picks = resolveWriterSuggestions(mode, text, language);
    const isDone = picks.includes(pick) === isOn;
    const changed = isDone ? picks : toggleWriterSuggestion(mode, picks, pick);
    return serializeWriterSuggestions(mode, changed);
  });
  void settleChoices(session);
  return getSharedItem(WRITER_SUGGESTION_PREF_KEYS[mode]);
}
