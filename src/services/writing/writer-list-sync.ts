import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { textOf } from "../http/json-record";
import type { Session } from "../http/session";
import { type PersonaAnswers, patchSelfPersona, type SelfPersona } from "../persona/persona-client";
import { keepChoice, tellInTurn, watchChoices } from "../shared-store/choices";
import type { SharedConfig } from "../shared-store/shared-config";
import {
  WRITER_SUGGESTION_PREF_KEYS,
  WRITER_SUGGESTION_TRAIT_KEYS,
  type WriterSuggestionMode,
} from "./writer-catalog";
import {
  keepLocalAdditions,
  parseWriterSuggestions,
  seedFromWizardLanguage,
  serializeWriterSuggestions,
  suggestionsFromPersona,
} from "./writer-lists";

/** The three lists as the shared store has them. */
export type WriterListTexts = Pick<
  SharedConfig,
  "translate_languages" | "rewrite_styles" | "humanize_styles"
>;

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
export async function seedTranslateLanguagesIfUnset(answers?: PersonaAnswers): Promise<string> {
  const stored = await getSharedItem(WRITER_SUGGESTION_PREF_KEYS.translate);
  if (parseWriterSuggestions("translate", stored).length > 0) return stored;
  const seed = seedFromWizardLanguage(textOf(answers?.language));
  return seed.length > 0 ? writeTranslateLanguages(seed) : stored;
}

/**
 * Brings the keyboard's lists and the persona's in step. The persona wins, except that picks which
 * were added here on top of its list are kept and sent back to it. Nobody waits for the sending: the
 * keyboard can change its lists meanwhile.
 *
 * @param isNewerHere from `watchChoices`, called before the persona was asked for
 */
export async function syncWriterSuggestionsFromPersona(
  persona: SelfPersona,
  session?: Session,
  isNewerHere = watchChoices(),
): Promise<WriterListTexts> {
  const sync = (mode: WriterSuggestionMode) => syncList(mode, persona, isNewerHere, session);
  // An empty list that is newer than the persona was left behind by a sign-out.
  const isForgotten = isNewerHere(WRITER_SUGGESTION_PREF_KEYS.translate);
  const texts: WriterListTexts = {
    translate_languages: await sync("translate"),
    rewrite_styles: await sync("rewrite"),
    humanize_styles: await sync("humanize"),
  };
  if (!isForgotten && parseWriterSuggestions("translate", texts.translate_languages).length === 0) {
    texts.translate_languages = await seedTranslateLanguagesIfUnset(persona.wizard_answers);
    const seed = parseWriterSuggestions("translate", texts.translate_languages);
    void tellPersona("translate", seed, session);
  }
  return texts;
}

async function syncList(
  mode: WriterSuggestionMode,
  persona: SelfPersona,
  isNewerHere: ReturnType<typeof watchChoices>,
  session?: Session,
): Promise<string> {
  const key = WRITER_SUGGESTION_PREF_KEYS[mode];
  const stored = await getSharedItem(key);
  if (isNewerHere(key)) return stored;

  const theirs = suggestionsFromPersona(mode, persona);
  const ours = parseWriterSuggestions(mode, stored);
  if (theirs.length === 0) {
    void tellPersona(mode, ours, session);
    return stored;
  }
  const extended = keepLocalAdditions(theirs, ours);
  if (!extended) return writeWriterSuggestions(mode, theirs);
  return (await keepPicks(mode, extended, session)).text;
}

/** Keeps the user's picks here and in the persona; gives the text that is stored in the end. */
export async function saveWriterSuggestions(
  mode: WriterSuggestionMode,
  picks: readonly string[],
  session?: Session,
): Promise<string> {
  const { told } = await keepPicks(mode, picks, session);
  await told;
  // The keyboard can have changed the list meanwhile, and a sign-out emptied it.
  return getSharedItem(WRITER_SUGGESTION_PREF_KEYS[mode]);
}

async function keepPicks(mode: WriterSuggestionMode, picks: readonly string[], session?: Session) {
  const text = serializeWriterSuggestions(mode, picks);
  const kept = parseWriterSuggestions(mode, text);
  const send = () => sendToPersona(mode, kept, session);
  return { text, ...(await keepChoice(WRITER_SUGGESTION_PREF_KEYS[mode], text, send)) };
}

const tellPersona = (mode: WriterSuggestionMode, picks: string[], session?: Session) =>
  tellInTurn(WRITER_SUGGESTION_PREF_KEYS[mode], () => sendToPersona(mode, picks, session));

/** An empty list isn't sent. */
async function sendToPersona(
  mode: WriterSuggestionMode,
  picks: string[],
  session?: Session,
): Promise<void> {
  if (!session?.apiBaseUrl || !session.deviceKey || picks.length === 0) return;
  await patchSelfPersona(session, { [WRITER_SUGGESTION_TRAIT_KEYS[mode]]: picks });
}
