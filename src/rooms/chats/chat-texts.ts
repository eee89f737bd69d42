const SEASONS = ["Winter", "Spring", "Summer", "Autumn"];
const MONTHS = "Jan Feb Mar Apr May Jun Jul Aug Sept Oct Nov Dec".split(" ");

/** The season of a day, the same all over the world. */
export const liveSeasonLabel = (day: Date): string =>
  SEASONS[Math.floor(((day.getMonth() + 1) % 12) / 3)];

/** "5 Sept", "" for an unreadable time. */
export function liveShortDate(time: string): string {
  const date = new Date(time);
  return Number.isNaN(date.getTime()) ? "" : `${date.getDate()} ${MONTHS[date.getMonth()]}`;
}

/** A longer text before a colon is no name. */
const LONGEST_AUTHOR = 39;

/** Parts "Asha: See you there"; the author is "" where nobody is named. */
export function liveMessageParts(line: string): { author: string; quote: string } {
  const text = line.trim();
  const colon = text.indexOf(":");
  if (colon < 1 || colon > LONGEST_AUTHOR) return { author: "", quote: text };
  return { author: text.slice(0, colon).trim(), quote: text.slice(colon + 1).trim() };
}
