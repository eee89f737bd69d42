import { sentencesOf } from "./sentences";

/** What gives an assistant away, and how much each sign weighs. */
const SIGNS: [sign: RegExp, weight: number][] = [
  [/\bI hope this (?:message|email) finds you well\b/i, 40],
  [/\b(?:furthermore|moreover|additionally)\b/i, 25],
  [/\b(?:utili[sz]e|leverage|delve|seamless|robust|elevate|tapestry)\b/i, 25],
  [/\b(?:in conclusion|it is important to note|at your earliest convenience)\b/i, 25],
  [/—/, 15],
  [/\b(?:do|does|is|are|have|will|can) ?not\b/i, 10],
];

/** Says how much of an assistant there is in a draft, and what gives it away. */
export function verdictOn(draft: string): string {
  const found = SIGNS.map(([sign, weight]) => ({ words: draft.match(sign)?.[0], weight }));
  const signs = found.filter(({ words }) => words !== undefined);
  const sentences = sentencesOf(draft);
  const wordsEach = draft.split(/\s+/).length / Math.max(1, sentences.length);
  const weight = signs.reduce((sum, sign) => sum + sign.weight, Math.min(20, wordsEach));
  // Without a sign it stays below the mark, however long the sentences are.
  const score = Math.min(98, Math.round(4 + weight));

  if (score < 35) return `Reads human. ${score}% AI at most.`;
  return `Reads ${score}% AI. “${signs[0].words}” gives it away.`;
}
