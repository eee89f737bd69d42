/** Chat shorthand and common slips, and what they stand for. */
const SHORTHAND = new Map(
  Object.entries({
    u: "you",
    ur: "your",
    r: "are",
    i: "I",
    im: "I'm",
    ive: "I've",
    wyd: "what are you up to?",
    hbu: "how about you?",
    idk: "I don't know",
    omw: "I'm on my way",
    brb: "back in a minute",
    tmrw: "tomorrow",
    tmr: "tomorrow",
    tonite: "tonight",
    pls: "please",
    plz: "please",
    thx: "thanks",
    ty: "thank you",
    bc: "because",
    cuz: "because",
    abt: "about",
    gonna: "going to",
    wanna: "want to",
    dont: "don't",
    cant: "can't",
    wont: "won't",
    didnt: "didn't",
    isnt: "isn't",
    thats: "that's",
    whats: "what's",
    lets: "let's",
    teh: "the",
    recieve: "receive",
    definately: "definitely",
    tommorow: "tomorrow",
    tomorow: "tomorrow",
    tommorrow: "tomorrow",
    seperate: "separate",
    untill: "until",
    wierd: "weird",
    freind: "friend",
    beleive: "believe",
    adress: "address",
    becuase: "because",
    doesnt: "doesn't",
    couldnt: "couldn't",
    youre: "you're",
    alot: "a lot",
  }),
);

/** Words that only an assistant writes, and what a person would say. */
const STIFF: [RegExp, string][] = [
  [/\bI hope this (?:message|email) finds you well[.,]?/gi, "Hope you're doing well."],
  [/\b(?:furthermore|moreover|additionally),?/gi, "also,"],
  [/\b(?:utili[sz]e|leverage)\b/gi, "use"],
  [/\bin order to\b/gi, "to"],
  [/\bplease do not hesitate to\b/gi, "feel free to"],
  [/\bat your earliest convenience\b/gi, "when you can"],
  [/\b(do|does|did|is|are|was|were|has|have|could|would|should) not\b/gi, "$1n't"],
  [/\bI am\b/g, "I'm"],
  [/\bdelve into\b/gi, "look at"],
  [/\s+—\s+/g, ", "],
];

const FILLERS =
  /\b(?:just|really|actually|basically|literally|honestly|kind of|sort of|I think|I guess|or what|a bit|very)\b,?\s*/gi;
const GREETING = /^(?:hey|hi|hello)\b(?! there\b)[,!]?\s*/i;
const DAY = /\b(?:mon|tues|wednes|thurs|fri|satur|sun)day\b/gi;
const GREETED = "^(?:(?:hey|hi|hello)(?: \\w+)?, )?";
const QUESTION = new RegExp(
  [
    `${GREETED}(?:(?:so|and|but),? )?(?:who|what(?! a\\b)|when|where|why|how|which)\\b`,
    `${GREETED}(?:are|do|does|did|can|could|will|would|should|have|has) (?:you|we|i|they|he|she)\\b`,
    `${GREETED}is (?:it|he|she|this|that|the|your|my)\\b`,
    "\\b(?:or what|right|no)$",
  ].join("|"),
  "i",
);

/** The draft as it was meant: spelled out, with capitals and full stops. */
export function clean(draft: string): string {
  const words = draft
    .trim()
    .replace(/[\w']+/g, (word) => SHORTHAND.get(word.toLowerCase()) ?? word)
    .replace(/\?+/g, "?")
    .replace(/(?<=^|[.!?,] |^hey )you free\b/gi, "are you free")
    .replace(/^(hey|hi|hello) (?!there\b|\w+,)(?=\w)/i, "$1, ")
    .replace(DAY, capitalized);
  return punctuate(words);
}

/** Without the words that give an assistant away. */
export function plain(draft: string): string {
  return punctuate(STIFF.reduce((text, [stiff, said]) => text.replace(stiff, said), clean(draft)));
}

/** The same point without the padding. */
export function lean(draft: string): string {
  const words = plain(draft).replace(GREETING, "").replace(FILLERS, "");
  return punctuate(words.replace(/\s+(?=[.?!,])/g, "")) || plain(draft);
}

/** The one sentence that matters: what is asked, else what is said first. */
export function core(draft: string): string {
  const sentences = sentencesOf(lean(draft));
  return sentences.find((sentence) => sentence.endsWith("?")) ?? sentences[0] ?? "";
}

/** As typed with one thumb: no capitals and no last stop. */
export function loose(draft: string): string {
  return plain(draft).toLowerCase().replace(/[.?]$/, "");
}

const FORMS = { clean, plain, lean, core, loose };

/** A line such as "Hey you! {plain}", with the draft in the form that it names. */
export function fillIn(line: string, draft: string): string {
  return line.replace(/\{(\w+)\}/g, (_, form: keyof typeof FORMS) => FORMS[form](draft));
}

export function sentencesOf(text: string): string[] {
  return text.split(/(?<=[.!?])\s+|\n+/).filter((sentence) => sentence.trim());
}

/** Opens every sentence with a capital and closes it. */
export function punctuate(text: string): string {
  return sentencesOf(text)
    .map((sentence) => {
      const words = capitalized(sentence.trim());
      // A last character that is no letter or digit closes the sentence already: a stop, an emoji.
      if (!/[\p{L}\p{M}\p{N}]$/u.test(words)) return words;
      return `${words}${QUESTION.test(words) ? "?" : "."}`;
    })
    .join(" ");
}

function capitalized(words: string): string {
  return words.charAt(0).toUpperCase() + words.slice(1);
}
