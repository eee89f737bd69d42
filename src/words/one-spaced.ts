/** The text on one line, with single spaces. */
export const oneSpaced = (text: string): string => text.replace(/\s+/g, " ").trim();
