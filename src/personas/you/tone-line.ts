import type { PersonaAnswers } from "../../services/persona/persona-client";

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

/** How the user sounds, in a few words: the persona's own line, else what the answers tell. */
export function profileToneLine(voice: string, answers: PersonaAnswers = {}): string {
  const line = voice
    .trim()
    .replace(/^[“"']+|[”"']+$/g, "")
    .replace(/\s+/g, " ")
    .trim();
  if (line) return line[0].toLowerCase() + line.slice(1);

  const told = [
    WARMTH.get(answers.warmth?.trim()),
    LENGTH.get(answers.length?.trim()),
    SLANG.get(answers.slang?.trim()),
  ].filter(Boolean);
  return told.join(", ") || "still figuring out your tone";
}
