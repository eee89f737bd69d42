import { parseJson } from "../../platform/parse-json";
import type { SelfPersona } from "../persona/persona-client";
import {
  catalogFor,
  fallbackFor,
  WRITER_SUGGESTION_MAX,
  WRITER_SUGGESTION_TRAIT_KEYS,
  type WriterSuggestionMode,
} from "./writer-catalog";

/** Only what the catalog has, each once, in the user's order. */
export function normalizeWriterSuggestions(
  mode: WriterSuggestionMode,
  values: readonly string[],
): string[] {
  const known = values.map(idOf).filter((id) => catalogFor(mode).includes(id));
  return [...new Set(known)].slice(0, WRITER_SUGGESTION_MAX);
}

const idOf = (value: string) => value.trim().toLowerCase();

/** The picks in a stored text; none when it is damaged. */
export const parseWriterSuggestions = (mode: WriterSuggestionMode, stored: string): string[] =>
  normalizeWriterSuggestions(mode, listFromUnknown(parseJson(stored)));

export const listFromUnknown = (value: unknown): string[] =>
  Array.isArray(value) ? value.map(String) : [];

/** The text to store. It never holds an empty list: the key would have nothing to offer. */
export function serializeWriterSuggestions(
  mode: WriterSuggestionMode,
  values: readonly string[],
): string {
  const picks = normalizeWriterSuggestions(mode, values);
  return JSON.stringify(picks.length > 0 ? picks : fallbackFor(mode));
}

/** The same text, but "" where nothing was picked. */
export const textOfPicks = (mode: WriterSuggestionMode, picks: readonly string[]): string =>
  picks.length > 0 ? serializeWriterSuggestions(mode, picks) : "";

/** The picks to show. */
export function resolveWriterSuggestions(
  mode: WriterSuggestionMode,
  stored: string,
  wizardLanguage = "",
): string[] {
  const picks = parseWriterSuggestions(mode, stored);
  if (picks.length > 0) return picks;
  const seed = mode === "translate" ? seedFromWizardLanguage(wizardLanguage) : [];
  return seed.length > 0 ? seed : fallbackFor(mode);
}

const WIZARD_LANGUAGES = ["english", "hindi", "hinglish"];

/** A first translate list from the language that the user writes in. */
export const seedFromWizardLanguage = (language: string): string[] =>
  WIZARD_LANGUAGES.filter((known) => known === idOf(language));

/** The persona's own list; an older persona has it among its traits. */
export function suggestionsFromPersona(
  mode: WriterSuggestionMode,
  persona?: SelfPersona | null,
): string[] {
  const name = WRITER_SUGGESTION_TRAIT_KEYS[mode];
  const own = listFromUnknown(persona?.[name]);
  const list = own.length > 0 ? own : listFromUnknown(persona?.traits?.[name]);
  return normalizeWriterSuggestions(mode, list);
}

/** The persona's list with what was added to it here; null when this isn't that list with more. */
export function keepLocalAdditions(
  fromPersona: readonly string[],
  local: readonly string[],
): string[] | null {
  const additions = local.filter((id) => !fromPersona.includes(id));
  const isExtended = fromPersona.length > 0 && fromPersona.every((id) => local.includes(id));
  if (!isExtended || additions.length === 0) return null;
  return [...fromPersona, ...additions].slice(0, WRITER_SUGGESTION_MAX);
}

/** Adds a pick or takes it away. The last one stays, and a full list takes no more. */
export function toggleWriterSuggestion(
  mode: WriterSuggestionMode,
  current: readonly string[],
  pick: string,
): string[] {
  const id = idOf(pick);
  const next = current.includes(id) ? current.filter((other) => other !== id) : [...current, id];
  const isSound = next.length > 0 && next.length <= WRITER_SUGGESTION_MAX;
  return isSound && catalogFor(mode).includes(id) ? next : [...current];
}
