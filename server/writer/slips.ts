import { isEnglish } from "./english";

type Slip = [written: RegExp, meant: string | ((...found: string[]) => string)];

/** Where a clause begins, with or without a small word before it. */
const START = String.raw`(?<=^|[.!?,;:]\s|\n|\b(?:hey|hi|so|ok|okay|yes|yeah|no|sorry|but|haha|lol)\s)`;
const END = String.raw`(?=$|[.!?,\n])`;

const slip = (written: string, meant: Slip[1]): Slip => [new RegExp(written, "giu"), meant];

const SPELLINGS = {
  tmrw: "tomorrow",
  tmr: "tomorrow",
  tommorow: "tomorrow",
  tomorow: "tomorrow",
  tommorrow: "tomorrow",
  tonite: "tonight",
  pls: "please",
  plz: "please",
  thx: "thanks",
  abt: "about",
  idk: "I don't know",
  brb: "be right back",
  teh: "the",
  recieve: "receive",
  recieved: "received",
  definately: "definitely",
  seperate: "separate",
  runing: "running",
  comming: "coming",
  wil: "will",
  untill: "until",
  wierd: "weird",
  freind: "friend",
  freinds: "friends",
  beleive: "believe",
  adress: "address",
  mesage: "message",
  becuase: "because",
  alot: "a lot",
  im: "I'm",
  ive: "I've",
  dont: "don't",
  doesnt: "doesn't",
  didnt: "didn't",
  cant: "can't",
  couldnt: "couldn't",
  wouldnt: "wouldn't",
  shouldnt: "shouldn't",
  isnt: "isn't",
  arent: "aren't",
  wasnt: "wasn't",
  havent: "haven't",
  hasnt: "hasn't",
  thats: "that's",
  whats: "what's",
  hows: "how's",
  wheres: "where's",
  whos: "who's",
  youre: "you're",
  theyre: "they're",
};

/** Verbs that people leave in the past after "didn't". */
const BASE_FORMS = {
  came: "come",
  went: "go",
  ate: "eat",
  saw: "see",
  said: "say",
  told: "tell",
  took: "take",
  gave: "give",
  knew: "know",
  had: "have",
  made: "make",
  bought: "buy",
  thought: "think",
  wrote: "write",
  slept: "sleep",
  forgot: "forget",
  called: "call",
  liked: "like",
  wanted: "want",
  worked: "work",
  reached: "reach",
};

const THIRD_PERSONS = {
  have: "has",
  go: "goes",
  want: "wants",
  need: "needs",
  like: "likes",
  love: "loves",
  know: "knows",
  live: "lives",
  work: "works",
};

const PLAIN_FORMS = Object.fromEntries(
  Object.entries(THIRD_PERSONS).map(([plain, third]) => [third, plain]),
);

const PARTICIPLES = { went: "gone", ate: "eaten", took: "taken", gave: "given", wrote: "written" };

const anyOf = (words: object) => `(${Object.keys(words).join("|")})`;
const look = (words: Record<string, string>, word: string) => words[word.toLowerCase()] ?? word;

/**
 * Chat shorthand and common slips, with what they stand for. Where a word could also be meant, its
 * rule names what must stand around it: "ur phone" and "r u in" are slips, "plan r" and "she lets me"
 * aren't.
 */
const SLIPS: Slip[] = [
  // The rules further down read what these leave.
  slip(String.raw`\b${anyOf(SPELLINGS)}\b(?!['’-])`, (word) => look(SPELLINGS, word)),
  [/\bi\b(?=['’](?:m|ll|ve|d)\b)|(?<![\w'’(.-])i(?![\w'’).-])/g, "I"],

  // Shorthand
  slip(String.raw`\bc (?=u\b)`, "see "),
  slip(String.raw`${START}y (?=(?:r|are|not|did|do|is)\b)`, "why "),
  slip(String.raw`(?<=\b(?:u|you|we|they|where|how|what|when|why|who) )r\b`, "are"),
  slip(String.raw`\br(?= (?:u|you|we|they)\b)`, "are"),
  slip(String.raw`(?<!\b(?:a|an|the|letter|type|press|hit|key|plan|block) )\bu\b(?!-)`, "you"),
  slip(
    String.raw`${START}(?:ur|your)(?= (?:(?:the|so|not|too)\b(?!-)|(?:late|welcome|right|wrong|crazy|funny|sweet|kidding)(?: again)?${END}))`,
    "you're",
  ),
  slip(
    String.raw`(?<=\b(?:in|on|at|to|of|for|from|with|about|is|are|what's|love|like|send|bring) )ur(?= \w{3})`,
    "your",
  ),
  slip(
    String.raw`\bur(?= (?:phone|house|place|mom|dad|brother|sister|friends?|dog|cat|car|name|number|turn|birthday|family|job|bag|keys|order|message)\b)`,
    "your",
  ),
  slip(
    String.raw`${START}its(?= (?:an?|the|my|your|our|not|so|too|been|just|raining|about|(?:on|in|at) the)\b(?!-))`,
    "it's",
  ),
  slip(`\\bits(?= (?:urgent|important|boring|amazing|delicious|raining)${END})`, "it's"),
  slip(`${START}its(?= (?:ok|okay|fine|late|cold|hot|good|great|me)${END})`, "it's"),
  slip(
    String.raw`${START}ill(?= (?:be|call|come|see|send|get|try|do|go|take|bring|tell|ask|text|check|wait|have)\b)`,
    "I'll",
  ),
  slip(String.raw`(?<!\b(?:his|her|my|their) )\bwont\b`, "won't"),
  slip(String.raw`${START}lets(?= \w)(?! (?:me|you|him|her|us|them|it|the|a|people)\b)`, "let's"),
  slip(
    String.raw`(?<=\b(?:tonight|today|tomorrow|later|free|late|busy|home|here) )lets(?= (?:meet|go|eat|talk|try|see|get|have|call|make|grab|order|watch)\b)`,
    "let's",
  ),
  slip(String.raw`${START}omw\b`, "I'm on my way"),
  slip(String.raw`(?<=\bI(?:'m| am) (?:already |still |now )?)omw\b`, "on my way"),
  slip(String.raw`${START}wyd(?= (?:u|you|are)\b)`, "what are you up to?"),
  slip(String.raw`${START}wyd\b`, "what are you up to"),
  slip(String.raw`(?<=\w),? hbu${END}`, ", how about you"),
  slip(`${START}hbu${END}`, "how about you"),
  slip(String.raw`${START}ty(?=$|[.!?,]| so much\b| for\b)`, "thank you"),
  slip(
    String.raw`(?<!\b(?:in|the|\d) )\bbc(?= (?:of|I|you|he|she|it|we|they|my|the)\b)`,
    "because",
  ),
  slip(String.raw`(?<!\b(?:a|my|your|his|her|our|the) )\bcuz(?= \w)`, "because"),
  slip(String.raw`(?<=^|\b(?:am|are|is|was|were|not) |['’](?:m|re|s) )gonna(?= \w)`, "going to"),
  slip(
    String.raw`(?<=^|[.!?,] |\b(?:I|you|we|they|don['’]t|just|really) )wanna(?= (?:go|come|see|eat|grab|get|meet|do|be|have|watch|play|talk|know|hang|join|try|say|take|make|buy|call|sleep|leave|stay|help)\b)`,
    "want to",
  ),
  slip(
    String.raw`${START}you free(?:${END}|(?= (?:tonight|today|tomorrow|now|later|this|on|for|at)\b))`,
    "are you free",
  ),

  slip(
    String.raw`\byou['’]re(?= (?:phone|house|order|message|call|bag|keys|birthday|car|job)\b)`,
    "your",
  ),
  slip(String.raw`(?<=\bbe )their(?= (?:in \d|at \d|by \d|soon\b))`, "there"),
  slip(String.raw`${START}their(?= (?:is|are|was|were)\b)`, "there"),

  slip(`(?<=\\b(?:late|busy)) (?=(?:sorry|thanks)${END})`, ", "),
  slip(String.raw`(?<=\b(?:late|busy)) sorry,? (?=will\b)`, ", sorry. I "),
  slip(String.raw`^(happy birthday(?: (?!hope|wish)\w+)?) (?=(?:hope|have a|wishing)\b)`, "$1! "),

  // Grammar
  slip(String.raw`${START}me and him(?= (?:went|are|were|will|have|had)\b)`, "he and I"),
  slip(
    String.raw`\b(didn['’]t|did not) ${anyOf(BASE_FORMS)}\b`,
    (_, not, verb) => `${not} ${look(BASE_FORMS, verb)}`,
  ),
  slip(
    String.raw`\b(?:don['’]t|doesn['’]t|do not|does not) ${anyOf(BASE_FORMS)}\b`,
    (_, verb) => `didn't ${look(BASE_FORMS, verb)}`,
  ),
  slip(
    String.raw`\b((?:can|couldn|won|wouldn|shouldn)['’]t) ${anyOf(BASE_FORMS)}\b`,
    (_, not, verb) => `${not} ${look(BASE_FORMS, verb)}`,
  ),
  slip(
    String.raw`(?:${START}|(?<=\b(?:why|when|where|what|how) ))(did (?:you|he|she|they|we|it)) ${anyOf(BASE_FORMS)}\b`,
    (_, asked, verb) => `${asked} ${look(BASE_FORMS, verb)}`,
  ),
  slip(String.raw`\b(he|she) don['’]t\b`, "$1 doesn't"),
  slip(String.raw`\b(he|she) do not\b`, "$1 does not"),
  slip(String.raw`${START}it don['’]t\b`, "it doesn't"),
  slip(String.raw`\b(I|we|they) doesn['’]t\b`, "$1 don't"),
  slip(String.raw`${START}you doesn['’]t\b`, "you don't"),
  slip(
    String.raw`\b((?:do|does|did)(?:n['’]t| not)) ${anyOf(PLAIN_FORMS)}\b`,
    (_, not, verb) => `${not} ${look(PLAIN_FORMS, verb)}`,
  ),
  slip(String.raw`\b(we|they) was\b`, "$1 were"),
  slip(String.raw`\b(we|they) is\b`, "$1 are"),
  slip(String.raw`\b(I|we|they) has\b`, "$1 have"),
  slip(
    String.raw`${START}(he|she) ${anyOf(THIRD_PERSONS)}\b`,
    (_, who, verb) => `${who} ${look(THIRD_PERSONS, verb)}`,
  ),
  slip(
    String.raw`\b(have|has|had|I['’]ve) ${anyOf(PARTICIPLES)}\b`,
    (_, have, verb) => `${have} ${look(PARTICIPLES, verb)}`,
  ),
  slip(String.raw`\b(could|should|would|must) of\b(?! course)`, "$1 have"),
  slip(String.raw`\b(more|less|rather) then(?= (?:\d|an?\b))`, "$1 than"),
  slip(String.raw`${START}I seen\b`, "I saw"),
  slip(String.raw`${START}I done\b`, "I did"),
  slip(String.raw`\bI(?: am|['’]m) agree\b`, "I agree"),

  slip(
    String.raw`\b(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|january|february|september|october|november|december)\b`,
    (name) => name.charAt(0).toUpperCase() + name.slice(1).toLowerCase(),
  ),
];

/** Addresses, codes, passwords, initials and quoted single words: they mean what they say. */
const VERBATIM =
  /(?<!\S)\S*(?:[@#_/&]|\p{L}\.\p{L}|\d\p{L}|\p{L}\d)\S*|\b\p{Lu}{2,}\b(?!['’])|(?<!^)\b(?!I\b)\p{Lu}\b(?!['’])|["'“‘(]\w+["'”’)]/gu;
const HOLE = "\uE000";

export const isShouted = (text: string) => !/\p{Ll}/u.test(text);

/** Spells out what was surely meant otherwise than written, in an English text. */
export function mendSlips(text: string): string {
  if (isShouted(text) || !isEnglish(text)) return text;

  const kept: string[] = [];
  const open = text.replace(VERBATIM, (word) => {
    kept.push(word);
    return HOLE;
  });
  const mended = SLIPS.reduce(
    // Both kinds of replacement, which TypeScript tells apart in the signatures of `replace`.
    (words, [written, meant]) => words.replace(written, meant as string),
    open,
  );
  return mended.replaceAll(HOLE, () => kept.shift() ?? "");
}
