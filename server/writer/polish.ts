import { isEnglish } from "./english";
import { keepApart } from "./run-ons";
import { punctuate, sentencesOf } from "./sentences";
import { isShouted, mendSlips } from "./slips";
import { loosened } from "./stiff";

/** Finds "I am" in "I am late", but not in "Yes, I am.", nor after "who" or "as old as". */
const contractible = (words: string) =>
  new RegExp(
    String.raw`(?<!\b(?:who|what|where|when|how|as|than)\b[^.!?\n]*)\b${words}(?= \w)(?! (?:is|and|or|but|if|too|what|who)\b)`,
    "g",
  );

/** What people draw together when they write to each other. */
const SHORTENED: [RegExp, string][] = [
  [/\b([Dd]o|does|did|is|are|was|were|has|have|could|would|should) not\b(?! only)/g, "$1n't"],
  [contractible("I am"), "I'm"],
  [/ — /g, " - "],
];

/** Words that a sentence surely says as much without. */
const PADDING: [RegExp, string][] = [
  [/^(?:hey|hi|hello)[,!] */i, ""],
  [/(?<=^|[.!?] )(?:actually|basically|honestly|literally), /gi, ""],
  // Before a fact it says how sure one is: "I think he is home".
  [/(?<=^|[.!?] )I think (?:that )?(?=(?:I|we|you) should\b)/gi, ""],
  [
    /(?<=\b(?:I|we|you|they) (?:should )?)(?:really|actually|honestly|basically|just) (?=(?:want|wanted|need|needed|think|like|love|hope|feel|wish|go)\b)/gi,
    "",
  ],
  [
    /(?<=(?:'m|'re|'s|\b(?:am|are|is|was|were)) )(?:really|very) (?=(?:tired|busy|late|sorry|happy|good|kind|nice|sad|hungry)\b)/gi,
    "",
  ],
  [/\b(really|very) \1\b/gi, "$1"],
  [/,? or what(?=\?)/gi, ""],
];

const CONTRACTIONS: [RegExp, string][] = [
  [/\bI have (?=(?:attached|received|finished|sent|been)\b)/g, "I've "],
  [contractible("I will(?! not)"), "I'll"],
  [contractible("I would"), "I'd"],
  [contractible("([Yy]ou|[Ww]e|[Tt]hey) are"), "$1're"],
  [contractible("([Hh]e|[Ss]he|[Ii]t|[Tt]hat) is"), "$1's"],
];

/** Sentences that carry no point of their own. */
const PLEASANTRY =
  /^(?:(?:hey|hi|hello|dear)(?: \w+)?|good (?:morning|evening|afternoon)|hope you're doing well|thanks in advance|(?:please )?let me know if you have any questions)[.!]$/i;

const replaceAll = (text: string, rules: [RegExp, string][]) =>
  rules.reduce((words, [written, said]) => words.replace(written, said), text);

/** "hey are you free", but not "hey kabir" or "hey there". */
const BARE_GREETING =
  /^(hey|hi|hello) (?=(?:i|i'm|you free|are|is|do|did|can|could|will|would|have|what|what's|where|when|why|how|who|just|sorry|thanks|we|they|he|she|it|it's|let's|the|my|no|yes)\b)/i;

/** The draft as it was meant: spelled out, with capitals and full stops. */
export function clean(draft: string): string {
  const words = mendSlips(draft.trim())
    .replace(/\?{2,}/g, "?")
    .replace(BARE_GREETING, "$1, ");
  return punctuate(isEnglish(words) ? keepApart(words) : words);
}

/** Without the words that give an assistant away. */
export const plain = (draft: string): string =>
  punctuate(replaceAll(loosened(clean(draft)), SHORTENED));

/** As it is said aloud. */
export const natural = (draft: string): string => replaceAll(plain(draft), CONTRACTIONS);

/** The same point without the padding. */
export const lean = (draft: string): string =>
  punctuate(replaceAll(plain(draft), PADDING)) || plain(draft);

/** As short as it gets without losing a point: also without the sentences that only frame others. */
export function core(draft: string): string {
  const text = replaceAll(lean(draft), CONTRACTIONS);
  if (text.includes("\n")) return text;
  const points = sentencesOf(text).filter((sentence) => !PLEASANTRY.test(sentence));
  return points.join(" ") || text;
}

/** As typed with one thumb: sentences without capitals, and the last one without a stop. */
export const loose = (draft: string): string => unpolished(natural(draft));

const curt = (draft: string): string => unpolished(core(draft));

function unpolished(text: string): string {
  if (isShouted(text)) return text;
  return text
    .replace(/(?<=^|[.!?] |\n)\p{Lu}(?=\p{Ll}|['’ ])|\bI(?=['’ ])/gu, (letter) =>
      letter.toLowerCase(),
    )
    .replace(/(?<=[\p{L}\p{M}]{2}|\d)\.$/u, "");
}

/** Without a show of feeling. */
const flat = (draft: string): string =>
  punctuate(
    lean(draft)
      .replace(/!+/g, ".")
      .replace(/\s*\p{Extended_Pictographic}\uFE0F?$/u, ""),
  ) || lean(draft);

const FORMS = { clean, plain, natural, lean, core, curt, loose, flat };

/** A line such as "Hey you! {plain}", with the draft in the form that it names. */
export function fillIn(line: string, draft: string): string {
  return line.replace(/\{(\w+)\}( ?)/g, (_, form: keyof typeof FORMS, gap: string) => {
    const text = FORMS[form](draft);
    // What follows an open sentence would read as a part of it.
    const isOpen = /\n|[\p{L}\p{M}\p{N}]$/u.test(text);
    return text + (gap && isOpen && !["loose", "curt"].includes(form) ? "\n" : gap);
  });
}
