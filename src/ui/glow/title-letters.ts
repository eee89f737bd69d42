import { breakable } from "../../words/breakable";

/** How many letters wide a title is when it stands on two lines, broken where that is narrowest. */
export function titleLetters(title: string): number {
  const words = breakable(title.trim()).split(/[\s\u200b]+/);
  const widths = words.map((_, at) =>
    Math.max(words.slice(0, at).join(" ").length, words.slice(at).join(" ").length),
  );
  return Math.min(...widths);
}
