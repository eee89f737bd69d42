import { CHAT_PAGE_SIZE } from "../chat-window";

/** Between two lines, in points. */
export const LINE_GAP = 10;
/** With the gap: what a line that was never drawn is taken to need. */
const USUAL_HEIGHT = 72;

/** Something that was said; its id rises in time. */
export interface ThreadLine {
  id: number;
}

export interface LinePage<Line> {
  /** Of its first line. */
  id: number;
  lines: readonly Line[];
}

/** Cuts a thread into pages, counted from a line in both directions: what is added at either end moves none. */
export function linePages<Line extends ThreadLine>(
  lines: readonly Line[],
  fromId: number,
): LinePage<Line>[] {
  const pages: LinePage<Line>[] = [];
  const from = Math.max(
    0,
    lines.findIndex(({ id }) => id >= fromId),
  );
  let end = from % CHAT_PAGE_SIZE;
  for (let start = 0; start < lines.length; start = end, end += CHAT_PAGE_SIZE) {
    const first = lines[start];
    if (first && end > start) pages.push({ id: first.id, lines: lines.slice(start, end) });
  }
  return pages;
}

/** The height of a page: as it was drawn last, else a guess. */
export const heightOf = (
  { id, lines }: LinePage<unknown>,
  heights: ReadonlyMap<number, number>,
): number => heights.get(id) ?? lines.length * USUAL_HEIGHT - LINE_GAP;

/** The page at so many points from the top of the thread. */
export function pageAt<Line>(
  pages: readonly LinePage<Line>[],
  heights: ReadonlyMap<number, number>,
  offset: number,
): LinePage<Line> | undefined {
  let end = 0;
  return (
    pages.find((page) => {
      end += heightOf(page, heights) + LINE_GAP;
      return end > offset;
    }) ?? pages.at(-1)
  );
}
