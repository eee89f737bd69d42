import { closingMark } from "./sentences";

/** How a first sentence begins that surely has a verb: "Are you free tonight", not "Maybe tonight". */
const OPENING = String.raw`^\s*(?:(?:hey|hi|hello),? )?(?:i|you|we|he|she|it|they|let['’]s|there['’]s|see you|call me|sorry i|thanks for|thank you for|don['’]t|how (?:are|is)|what['’]?s|where|am|are|is|was|were|do|does|did|can|could|will|would|have|has)(?=[ '’])`;

/** Words after which a sentence can be over, unless they belong to one of these. */
const NOT_AFTER = String.raw`(?<!\b(?:and|or|but|so|to|of|for|from|with|without|by|until|till|about|like|than|right|maybe|it|it['’]s|it was) )`;
const OVER = String.raw`(?:tonight|today|tomorrow|yesterday|now|later|soon|again|home|here|there|free|late|busy|fine|okay|ok|eat|me|you|it|him|them|us|your (?:calls?|messages?|texts?)|at \d{1,2}(?:[:.]\d\d)?(?: ?[ap]m)?)`;

/** What ends a sentence, and what then begins another one. */
const JUNCTIONS: [end: string, begin: string][] = [
  [
    NOT_AFTER + OVER,
    String.raw`i(?:['’](?:m|ll|ve|d)| (?:am|was|can|can['’]t|cannot|will|won['’]t|have|haven['’]t|need|want|don['’]t|didn['’]t|got|made|miss|missed|love|just|already)) \w`,
  ],
  [String.raw`(?<!\b(?:and|or|but|so|then|maybe) )` + OVER, String.raw`let['’]s \w`],
  [NOT_AFTER + OVER, String.raw`don['’]t (?:be|forget|worry|wait)\b`],
  [
    String.raw`(?<!\b(?:and|or|but|so|as|than|then|nor|only) )\w+`,
    String.raw`(?:do|did|are|can|could|will|would|have) you \w|(?:how|what) about you\b|where are you\W*$`,
  ],
  [String.raw`\w+`, String.raw`it['’]s (?:urgent|important|boring|amazing|delicious|raining)\b`],
];

const BETWEEN = JUNCTIONS.map(
  ([end, begin]) => new RegExp(`(?<=${OPENING}.* ${end}) (?=${begin})`, "iu"),
);

/** What comes after one of these belongs to the same sentence: "I told you yesterday I can't come". */
const GOES_ON =
  /(?<=\w )(?:if|when|whenever|because|since|that|while|until|unless|before|after|as|so|such|too|once|though|although|what|whatever|where|why|who|how|which|time|day|moment|way|reason|not only|never|say|says|said|tell|told|think|thought|hope|know|knew|wish|guess|hear|heard|see|saw|sure|remember|forgot|mean|feel|promise|swear|believe|ask|wonder|bet)\b/i;

/** Puts the missing mark between two sentences that were typed as one. */
export const keepApart = (text: string): string =>
  text.replace(/[^.!?…\n]+[.!?…]?/gu, (sentence) => splitRunOn(sentence));

function splitRunOn(sentence: string): string {
  const places = BETWEEN.map((between) => sentence.search(between)).filter((place) => place > 0);
  const place = Math.min(...places);
  const first = sentence.slice(0, place);
  const mark = places.length > 0 && !GOES_ON.test(first) ? closingMark(first) : "";
  if (!mark) return sentence;

  const rest = sentence.slice(place + 1);
  // The mark at the end was meant for the question before.
  const isAnswer = mark === "?" && closingMark(rest.replace(/\?$/, "")) === ".";
  return `${first}${mark} ${splitRunOn(isAnswer ? rest.replace(/\?$/, ".") : rest)}`;
}
