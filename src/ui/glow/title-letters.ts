import { breakable } from "../../words/breakable";

/** How wide a letter is on average, by its size. */
export const LETTER = 0.52;

/** How many letters the title's longest word has. */
export const longestWord = (title: string): number =>
  breakable(title)
    .split(/[\s\u200b]+/)
    .reduce((longest, word) => Math.max(longest, word.length), 0);

/** How many letters wide a title is when it stands on two lines, broken where that is narrowest. */
export function titleLetters(title: string): number {
  const line = breakable(title.trim()).replace(/[\s\u200b]+/g, " ");
  const middle = (line.length - 1) / 2;
  const breaks = [line.lastIndexOf(" ", middle), line.indexOf(" ", middle)];
  return Math.min(...breaks.map((at) => Math.max(at, line.length - at - 1)));
}
