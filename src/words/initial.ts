import { firstLetters } from "./letters";

/** What stands for a name that has no picture. */
export const initial = (name: string): string =>
  // Chat apps put signs that don't show before names.
  (firstLetters(name.replace(/^[\s\p{Cf}]+/u, ""), 1) || "?").toUpperCase();

/** Those of the first two words: "BR" for "blue river stone", and "•" for no name. */
export const initials = (name: string): string =>
  name.split(/\s+/).filter(Boolean).slice(0, 2).map(initial).join("") || "•";
