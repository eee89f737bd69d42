/** What the notes ask for, as far as they say it plainly. */
export interface Wishes {
  /** A tone of the writer, "" for none. */
  tone: string;
  /** Whom the post is for. */
  readers: string;
  /** What the post is known for. */
  niche: string;
  cta: string;
  /** Words that must not appear. */
  avoided: string[];
}

/** How people ask for the writer's tones. */
const TONES: [asked: RegExp, tone: string][] = [
  [/\b(?:funny|humou?r|witty|jokes?)\b/i, "humor"],
  [/\b(?:warm|kind|friendly|cosy|cozy)\b/i, "warm"],
  [/\bdry\b/i, "dry"],
  [/\b(?:professional|formal|serious|business)\b/i, "professional"],
  [/\b(?:casual|relaxed|chill|loose)\b/i, "casual"],
  [/\b(?:short|brief|crisp|punchy)\b/i, "punchier"],
  [/\b(?:polite|gentle|soft)\b/i, "softer"],
];

const AVOID =
  /\b(?:avoid:? |don['’]t (?:say|use|write) |never (?:say|use) |without (?=the words?\b))([^.;\n]*)/gi;
const CTA = /\b(?:cta|call to action)\s*(?:\bis\b|[:=-])\s*([^.;\n]+)/i;
const NICHE = /\bniche\s*(?:\bis\b|[:=-])\s*([^.,;\n]+)/i;
const READERS = /\bfor (\p{L}+(?:[ -]\p{L}+){0,2}?)(?=$|[.,;!\n]| and\b)/iu;

export function wishesIn(notes: string): Wishes {
  const avoided = [...notes.matchAll(AVOID)].flatMap(([, list]) =>
    (list ?? "")
      .replace(/\b(?:the |any )?words?\b/gi, "")
      .split(/,|\band\b|\bor\b/i)
      .map((word) => word.replace(/["“”'‘’:]/g, "").trim())
      .filter(Boolean),
  );
  // What is to be avoided is no wish.
  const wanted = notes.replace(AVOID, "");
  const cta = CTA.exec(wanted)?.[1]?.trim() ?? "";
  const rest = wanted.replace(CTA, "");
  return {
    tone: TONES.find(([asked]) => asked.test(rest))?.[1] ?? "",
    readers: READERS.exec(rest)?.[1]?.trim() ?? "",
    niche: NICHE.exec(rest)?.[1]?.trim() ?? "",
    cta: cta && cta.charAt(0).toUpperCase() + cta.slice(1),
    avoided,
  };
}

/** Whether a text does without the words that the user doesn't want. */
export function isWanted(text: string, avoided: readonly string[]): boolean {
  const words = wordsOf(text);
  return !avoided.some((word) => words.includes(wordsOf(word)));
}

/** With a blank around each word, so that "art" isn't found in "start". */
const wordsOf = (text: string) =>
  ` ${(text.toLowerCase().match(/[\p{L}\p{M}\p{N}]+/gu) ?? []).join(" ")} `;
