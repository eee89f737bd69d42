// A Latin mark can stand within a word, as in "3.5". Other scripts write on behind theirs without a blank.
const MARK = "[.,;:!?]";
const OTHERS = "。、，！？；：।॥،؛؟۔";

const WORD = new RegExp(
  String.raw`\s*(?:${MARK}+(?=\s|$)|[${OTHERS}]+|[^\s${OTHERS}]+?(?=${MARK}*(?:\s|$)|[${OTHERS}]))`,
  "g",
);

/** The words of a text and the marks that end them, each with the blanks before it. */
export const wordsOf = (text: string): string[] => text.trimEnd().match(WORD) ?? [];

const APART = new RegExp(String.raw`^(?:\s|${MARK}|[${OTHERS}])`);

/** Whether something can stand right behind a word. */
export const standsApart = (word: string): boolean => APART.test(word);
