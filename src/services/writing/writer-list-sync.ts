import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { textOf } from "../http/json-record";
import type { Session } from "../http/session";
import { type PersonaAnswers, patchSelfPersona, type SelfPersona } from "../persona/persona-client";
import { createQueue } from "../queue";
import type { SharedConfig } from "../shared-store/shared-config";
import {
  WRITER_SUGGESTION_MODES,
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
 * were added here on top of its list are kept and sent back to it.
 */
export async function syncWriterSuggestionsFromPersona(
  persona: SelfPersona,
  session?: Session,
): Promise<WriterListTexts> {
  const texts: WriterListTexts = {
    translate_languages: await getSharedItem(WRITER_SUGGESTION_PREF_KEYS.translate),
    rewrite_styles: await getSharedItem(WRITER_SUGGESTION_PREF_KEYS.rewrite),
    humanize_styles: await getSharedItem(WRITER_SUGGESTION_PREF_KEYS.humanize),
  };
  for (const mode of WRITER_SUGGESTION_MODES) {
    const key = WRITER_SUGGESTION_PREF_KEYS[mode];
    texts[key] = await syncList(mode, persona, texts[key], session);
  }
  if (parseWriterSuggestions("translate", texts.translate_languages).length === 0) {
    texts.translate_languages = await seedTranslateLanguagesIfUnset(persona.wizard_answers);
    const seed = parseWriterSuggestions("translate", texts.translate_languages);
    await sendToPersona("translate", seed, session);
  }
  return texts;
}

async function syncList(
  mode: WriterSuggestionMode,
  persona: SelfPersona,
  stored: string,
  session?: Session,
): Promise<string> {
  const theirs = suggestionsFromPersona(mode, persona);
  const ours = parseWriterSuggestions(mode, stored);
  if (theirs.length === 0) {
    await sendToPersona(mode, ours, session);
    return stored;
  }
  const extended = keepLocalAdditions(theirs, ours);
  const text = await writeWriterSuggestions(mode, extended ?? theirs);
  await sendToPersona(mode, extended ?? [], session);
  return text;
}

const saves = {
  translate: createQueue(),
  rewrite: createQueue(),
  humanize: createQueue(),
};

/**
 * Keeps the user's picks here and in the persona; gives the stored text. Saves of one list wait for
 * each other: a slow answer to the first would otherwise bring back its picks after the second.
 */
export const saveWriterSuggestions = (
  mode: WriterSuggestionMode,
  picks: readonly string[],
  session?: Session,
): Promise<string> =>
  saves[mode](async () => {
    const text = serializeWriterSuggestions(mode, picks);
    await sendToPersona(mode, parseWriterSuggestions(mode, text), session);
    return writeWriterSuggestions(mode, picks);
  });

/** An empty list isn't sent. The keyboard has its list whether or not the server answers. */
async function sendToPersona(
  mode: WriterSuggestionMode,
  picks: string[],
  session?: Session,
): Promise<void> {
  if (!session?.apiBaseUrl || !session.deviceKey || picks.length === 0) return;
  const fields = { [WRITER_SUGGESTION_TRAIT_KEYS[mode]]: picks };
  await patchSelfPersona(session, fields).catch(() => {});
}
