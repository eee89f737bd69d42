/**
 * A text without the marks that turn the writing direction: they would turn the app's own words after
 * it, too. Letters know their direction, so that a text that is written from right to left stays so.
 */
export const withoutTurns = (text: string): string =>
  text.replace(/[\u202a-\u202e\u2066-\u2069]/g, "");
