import { isEnglish } from "./english";

/** A stop after these closes no sentence. */
const ABBREVIATIONS = String.raw`\b(?:dr|mr|mrs|ms|prof|vs|rs|approx|e\.g|i\.e|a\.m|p\.m)\.`;
const BETWEEN_SENTENCES = new RegExp(String.raw`(?<=[.!?…])(?<!${ABBREVIATIONS})\s+|\n+`, "iu");

export function sentencesOf(text: string): string[] {
  return text.split(BETWEEN_SENTENCES).filter((sentence) => sentence.trim());
}

const AUXILIARY =
  "(?:am|are|is|was|were|do|does|did|can|could|will|would|should|shall|have|has|had|may|might)";
const SOMEBODY =
  "(?:i|you|he|she|it|we|they|there|this|that|these|those|the|my|your|our|his|her|their|any|anyone|anybody|everyone|everything|someone)";
const CALL = "(?:(?:hey|hi|hello)(?: \\w+)?,? )?(?:(?:ok|okay|so|and|but|sorry|please|btw),? )*";

/** How sentences begin that surely ask. */
const QUESTIONS = [
  String.raw`(?:what|where|when|how|who|why)(?:['’](?:s|re|d|ll)| ${AUXILIARY})\b`,
  "(?:what|where|when|why|who|how|why not|where to|which one)$",
  String.raw`(?:who|whose|why)\b(?! (?:i|you|he|she|it|we|they)\b)`,
  String.raw`(?:what|where|when|why|how) (?:you|we|they|he|she) (?:\w+ing|at)\b`,
  String.raw`what (?:time|day|date|kind|sort|about|next|now|else|happened|size|colour|color|if)\b`,
  String.raw`which \w+ ${AUXILIARY}\b`,
  String.raw`how (?:about|come)\b`,
  String.raw`how (?:much|many|long|far|old|often|soon|big|late)(?: \w+)?(?: ${AUXILIARY}\b|$)`,
  String.raw`(?:am|are|is|was|were|can|could|will|would|has)(?:n['’]t|['’]t)? ${SOMEBODY}\b(?! (?:best|worst|first|only)\b)`,
  String.raw`(?:do|did|have)(?:n['’]t)? (?:i|you|we|they|he|she|anyone)\b(?! (?:dare|worry|ever)\b)`,
  "(?:is|are) (?!always|never|still|not|now)\\w+ (?:ready|open|closed|home|coming|there|here|done|free)$",
  String.raw`does(?:n['’]t)?\b`,
  String.raw`(?:(?:should|shall) (?:i|we)|may i)\b`,
  String.raw`you (?:coming|going|free|ready|awake)\b`,
  "you (?:still )?(?:ok|okay|there|home|up|in|sure|alright|done|serious)$",
  String.raw`(?:anyone (?:home|there|up|free|in)|any (?:news|updates?|plans?|luck)|got a (?:minute|sec|second))\b`,
  String.raw`want to (?:grab|join|come|meet|watch|play|hang)\b`,
].join("|");

const ASKS = new RegExp(
  [
    `^${CALL}(?:${QUESTIONS})`,
    // What is asked at last counts: "I have work, can we do Friday".
    String.raw`, (?:(?:are|can|could|do|did|have|shall|will|would) (?:i|you|we|they|he|she)|should (?:i|we)|how about)\b[^,]*$`,
    String.raw`\bor what$|^and you$|\w+ \w+ \w+, right$`,
  ].join("|"),
  "iu",
);
/** These may ask, or exclaim, or only begin like a question: "When you come, bring milk". */
const MAY_ASK = new RegExp(
  String.raw`^${CALL}(?:what|where|when|why|who|whose|how|which|any|anyone|got|${AUXILIARY}(?!['’]| (?:a|an|fun)\b)|(?:is|are|was|were|did|has)n['’]t)\b(?! an? )`,
  "iu",
);

/** The mark that a sentence without one surely misses. */
export function closingMark(sentence: string): string {
  // An emoji closes a sentence as well; after an address or a code, a stop would be read as part of it.
  const endsInWord = /(?:^|[\s“"'‘(])(?:[\p{L}\p{M}'’-]+|[\d.,:]*\d)$/u.test(sentence);
  if (!endsInWord || /^\s*[-*•]/.test(sentence) || !isEnglish(sentence)) return "";
  if (ASKS.test(sentence)) return "?";
  return MAY_ASK.test(sentence) ? "" : ".";
}

/** Opens sentences with a capital and closes them, where that is surely missing. */
export function punctuate(text: string): string {
  const lines = text.split("\n");
  return lines.map((line) => punctuateLine(line, lines.length === 1)).join("\n");
}

function punctuateLine(line: string, isWholeText: boolean): string {
  const sentences = sentencesOf(line);
  return sentences
    .map((sentence, index) => {
      const goesOn = /(?:\.\.|…)$/.test(sentences[index - 1] ?? "");
      const opened = goesOn ? sentence.trim() : capitalized(sentence.trim());
      const mark = closingMark(opened);
      // Lines of a list or an address stand without stops.
      return mark === "." && !isWholeText ? opened : opened + mark;
    })
    .join(" ");
}

/** Leaves addresses, "iPhone" and "e.g." as they are. */
function capitalized(words: string): string {
  return words.replace(/^\p{Ll}(?=[\p{Ll}\p{M}'’-]*(?:[\s,!?…:;]|\.(?!\p{L})|$))/u, (letter) =>
    letter.toUpperCase(),
  );
}
