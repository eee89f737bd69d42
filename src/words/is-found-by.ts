import { withFullNasals, withNasalDots } from "./nasals";

/** Whether what somebody types finds a text: "celine" finds "Céline", and "strasse" "Straße". */
export function isFoundBy(typed: string, ...texts: string[]): boolean {
  const words = asTyped(typed).trim();
  // Lists that nobody searches ask at each drawing, too.
  if (words === "") return true;
  const text = asTyped(texts.join(" "));
  // Half of a word has to be found, too: "हिं" and "हिन".
  return [withNasalDots, withFullNasals].some((spell) => spell(text).includes(spell(words)));
}

/**
 * What nobody types who looks for something: the accents of Europe, the vowel points of Hebrew and Arabic,
 * the dots of "फ़िल्म", and signs that don't show. The other marks of India's scripts are vowels, and count.
 */
const UNTYPED =
  /[\u0300-\u036f\u0591-\u05bd\u05bf-\u05c7\u0610-\u061a\u0640\u064b-\u065f\u0670\u093c\u09bc\u0a3c]|\p{Default_Ignorable_Code_Point}/gu;

/** Letters whose stroke or partner is no mark of its own, "माँ", which many write as "मां", and "’" for "'". */
const PLAIN: Readonly<Record<string, string>> = {
  Ø: "O",
  Ł: "L",
  Đ: "D",
  Æ: "AE",
  Œ: "OE",
  "\u0901": "\u0902",
  "’": "'",
};

/**
 * In capitals, which "ß", "ς" and the Turkish "ı" share with other letters. Korean syllables come apart, so
 * that a half-typed one finds the whole.
 */
const asTyped = (text: string): string =>
  text
    .normalize("NFKD")
    .replace(UNTYPED, "")
    .toUpperCase()
    .replace(/[ØŁĐÆŒ\u0901’]/g, (letter) => PLAIN[letter])
    .replace(/\s+/g, " ");
