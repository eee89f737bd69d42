/** The beginning of a text. It never ends in half of an emoji, which servers refuse. */
export const firstCharacters = (text: string, most: number): string =>
  text.length <= most ? text : [...text].slice(0, most).join("");
