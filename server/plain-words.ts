/**
 * A text as it is looked through: "celine" finds "Céline", and "फिल्म" finds "फ़िल्म". The other marks of
 * India's scripts are vowels, and stay.
 */
export const plainWords = (text: string): string =>
  text
    .normalize("NFKD")
    .replace(/[\u0300-\u036f\u064b-\u065f\u093c]/g, "")
    .toLowerCase()
    .replace(/\s+/g, " ")
    .trim();
