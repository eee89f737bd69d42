/** How many letters wide a title is when it stands on two lines, broken where that is narrowest. */
export function titleLetters(title: string): number {
  const words = title.trim().split(/\s+/);
  const widths = words.map((_, at) =>
    Math.max(words.slice(0, at).join(" ").length, words.slice(at).join(" ").length),
  );
  return Math.min(...widths);
}
