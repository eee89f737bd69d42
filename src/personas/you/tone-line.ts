import type { PersonaAnswers } from "../../services/persona/persona-client";
import { oneSpaced } from "../../words/one-spaced";

const WARMTH = new Map([
  ["dry", "dry"],
  ["casual", "casual"],
  ["warm", "warm"],
  ["very_warm", "very warm"],
]);
const LENGTH = new Map([
  ["one_liners", "short"],
  ["short", "short"],
  ["longer", "a little longer"],
]);
const SLANG = new Map([
  ["some", "and a little flirty"],
  ["lots", "and a little flirty"],
]);

/** The persona's own line on how the user sounds, as a part of a sentence. */
export function voiceHint(voice: string): string {
  const line = oneSpaced(voice.trim().replace(/^[“"']+|[”"']+$/g, ""));
  return line && line[0].toLowerCase() + line.slice(1);
}

/** How the user sounds, in a few words: the persona's own line, else what the answers tell. */
export function profileToneLine(voice: string, answers: PersonaAnswers = {}): string {
  const line = voiceHint(voice);
  if (line) return line;

  const told = [
    WARMTH.get(answers.warmth?.trim()),
    LENGTH.get(answers.length?.trim()),
    SLANG.get(answers.slang?.trim()),
  ].filter(Boolean);
  return told.join(", ") || "still figuring out your tone";
}
