/** What tells a shelf apart on its card. */
interface ShelfMark {
  mark: string;
  /** The colour of a mark that brings none of its own, as "✦". */
  accent: string;
}

const STONE = "#78716C";

// Words that names contain. The first row that fits counts: "How to read" is about reading.
const CARD_MARKS: [words: RegExp, mark: string, accent: string][] = [
  [/recipe|cook/, "✨", "#F59E0B"],
  [/place|cafe/, "📍", "#F43F5E"],
  [/product|gear|tech/, "⚡", "#6366F1"],
  [/watch|video/, "🔥", "#EF4444"],
  [/mood|aesthetic|inspo/, "🎨", "#A855F7"],
  [/read/, "🌿", "#10B981"],
  [/how/, "🛠️", STONE],
];

const FILTER_MARKS: [words: RegExp, mark: string][] = [
  [/recipe/, "🍝"],
  [/place/, "☕"],
  [/product|tech|gear/, "⚡"],
  [/watch/, "🎬"],
  [/read/, "📖"],
];

export function shelfChrome(shelf: string): ShelfMark {
  const name = shelf.toLowerCase();
  const fitting = CARD_MARKS.find(([words]) => words.test(name));
  return fitting ? { mark: fitting[1], accent: fitting[2] } : { mark: "✦", accent: STONE };
}

/** The mark before a shelf's name where it filters; it isn't the one on its card. */
export function filterEmoji(shelf: string): string {
  const name = shelf.toLowerCase();
  return FILTER_MARKS.find(([words]) => words.test(name))?.[1] ?? "✦";
}
