const folded = (text: string) => text.trim().toLowerCase().replace(/\s+/g, " ");

/** Whether one text repeats another, up to letter case and blanks. */
export const sameText = (a: string, b: string): boolean =>
  folded(a) !== "" && folded(a) === folded(b);
