/** Between two posts, in points. */
export const POST_GAP = 16;

/** How much is drawn above and below what shows, in heights of the thread. */
const SCREENS_AROUND = 3;

/** What shows of a thread, in points. */
export interface Shown {
  height: number;
  /** From its lower edge to the end of the thread. */
  toEnd: number;
}

/** The posts, oldest first, that are far from what shows. One that was never drawn has no height yet. */
export function farPosts(
  posts: readonly { id: string }[],
  heights: ReadonlyMap<string, number>,
  { height, toEnd }: Shown,
): Set<string> {
  const from = toEnd - SCREENS_AROUND * height;
  const to = toEnd + (1 + SCREENS_AROUND) * height;
  const far = new Set<string>();
  let end = 0;
  for (const { id } of [...posts].reverse()) {
    const own = heights.get(id);
    const start = end + (own ?? 0);
    if (own !== undefined && (start < from || end > to)) far.add(id);
    end = start + POST_GAP;
  }
  return far;
}
