/** A text as it is looked through: "celine" finds "Céline". The marks of India's scripts are vowels, and stay. */
export const plainWords = (text: string): string =>
  text
    .normalize("NFKD")
    .replace(/[\u0300-\u036f]/g, "")
    .toLowerCase()
    .replace(/\s+/g, " ")
    .trim();
