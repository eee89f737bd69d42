/**
 * Somebody's name or words within the app's own. Without that, what is written from right to left turns
 * what stands beside it: "7 محمد" for his seven, and "wins محمد". The first sign is for browsers: a text
 * that begins with such a name would all run from the right.
 */
export const isolated = (text: string): string =>
  /[\u0590-\u08ff]/.test(text) ? `\u200e\u2068${text}\u2069` : text;

/** The same text as somebody types it. */
export const unisolated = (text: string): string => text.replace(/[\u200e\u2068\u2069]/g, "");
