/**
 * Texts by their letters, as a reader takes them: a flag, a family of emoji, "é" and "क्षि" are one each,
 * however many signs they are stored in. The phone's engine has no `Intl.Segmenter`.
 */

/**
 * A sign with its marks, to which skin tones, the letters of a flag's region and AM in Thai and Lao belong.
 * Flags are pairs, and the parts of a Korean syllable one. Written out, as not every phone's engine can read
 * such an expression by itself: the build does.
 */
const SIGNS =
  /\r\n|(?:\p{Regional_Indicator}{2}|(?:[\u1100-\u115f]+[\uac00-\ud7a3]?|[\uac00-\ud7a3])[\u1160-\u11ff]*|.)[\p{M}\p{Emoji_Modifier}\p{Join_Control}\u{e0020}-\u{e007f}\u0e33\u0eb3]*/gsu;

/**
 * The end of one and the beginning of the next, where they are one letter: joined emoji, and consonants
 * around a virama of India or Burma. Tamil joins in two letters alone, "க்ஷ" and "ஸ்ரீ".
 */
const JOINED = [
  /^.?\u200d\p{Extended_Pictographic}/su,
  /^.?[\u094d\u09cd\u0a4d\u0acd\u0b4d\u0c4d\u0ccd\u0d4d\u1039\u17d2]\p{Lo}/su,
  /^[\u094d\u09cd\u0a4d\u0acd\u0b4d\u0c4d\u0ccd\u0d4d\u0dca]\u200d\p{Lo}/u,
  /^\u0b95\u0bcd\u0bb7|^[\u0bb6\u0bb8]\u0bcd\u0bb0\u0bc0/,
];

export function lettersOf(text: string): string[] {
  const letters: string[] = [];
  let end = "";
  for (const sign of text.match(SIGNS) ?? []) {
    const border = end + sign.slice(0, 2);
    // No plain Latin letter goes on another: most texts are made of these, and phones are slow at this.
    const isJoined = end && sign > "\x7f" && JOINED.some((joined) => joined.test(border));
    if (isJoined) letters.push(letters.pop() + sign);
    else letters.push(sign);
    end = sign.slice(-2);
  }
  return letters;
}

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
  // A sign takes up to two places in a text.
  for (const letter of lettersOf(text.slice(0, 2 * mostSigns + LONGEST))) {
    room -= signsIn(letter);
    if (room < 0) break;
    end += letter.length;
  }
  return text.slice(0, end);
}
