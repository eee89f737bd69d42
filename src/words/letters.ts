/**
 * Texts by their letters, as a reader takes them: a flag, a family of emoji, "é" and "क्षि" are one each,
 * however many signs they are stored in. The phone's engine has no `Intl.Segmenter`.
 */

/** Where these end a syllable, the next consonant is written into it: the viramas of India and Burma. */
const JOINERS = "\\u094d\\u09cd\\u0a4d\\u0acd\\u0b4d\\u0c4d\\u0ccd\\u0d4d\\u1039\\u17d2";
/** What belongs to the sign before it: marks, skin tones, the letters of a flag's region, and AM in Thai and Lao. */
const MARKS = "[\\p{M}\\p{Emoji_Modifier}\\u200c\\u200d\\u{e0020}-\\u{e007f}\\u0e33\\u0eb3]*";
/** What goes on the letter although it could begin one. */
const JOINED = [
  "(?<=\\u200d)\\p{Extended_Pictographic}",
  `(?<=[${JOINERS}]\\u200d?|\\u0dca\\u200d)\\p{Lo}`,
  // Tamil joins in two letters alone: "க்ஷ" and "ஸ்ரீ".
  "(?<=\\u0b95\\u0bcd)\\u0bb7|(?<=[\\u0bb6\\u0bb8]\\u0bcd)\\u0bb0(?=\\u0bc0)",
].join("|");
/** Korean syllables, also those that are typed or stored in parts. */
const KOREAN = "(?:[\\u1100-\\u115f]+[\\uac00-\\ud7a3]?|[\\uac00-\\ud7a3])[\\u1160-\\u11ff]*";
const FLAG = "\\p{Regional_Indicator}{2}";

const LETTERS = new RegExp(
  `\\r\\n|(?:${FLAG}|${KOREAN}|[^])${MARKS}(?:(?:${JOINED})${MARKS})*`,
  "gu",
);

export const lettersOf = (text: string): string[] => text.match(LETTERS) ?? [];

/** No letter that anybody writes is stored in more than that. */
const LONGEST = 40;

/** The letters that a text begins with. A list draws them for each row, whatever is written there. */
export const firstLetters = (text: string, count: number): string =>
  lettersOf(text.slice(0, count * LONGEST))
    .slice(0, count)
    .join("");

/** How long a text is by the measure of limits, as servers have them: in signs, not in letters. */
export const signsIn = (text: string): number => [...text].length;

/** The whole letters that a text begins with, as many as a limit has room for. */
export function beginningOf(text: string, mostSigns: number): string {
  if (text.length <= mostSigns) return text;
  let [end, room] = [0, mostSigns];
  for (const [letter] of text.matchAll(LETTERS)) {
    room -= signsIn(letter);
    if (room < 0) break;
    end += letter.length;
  }
  return text.slice(0, end);
}
