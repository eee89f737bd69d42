export type LineId = string | number;

/** Something that was said. */
export interface ThreadLine {
  id: LineId;
  /** The words of a line that is still on its way to the server. */
  onItsWay?: string;
}

/** What a thread shows, in points. */
interface Shown {
  /** 0 until it is laid out. */
  height: number;
  /** From its lower edge to the end of the thread. */
  toEnd: number;
  /** The end may come into sight at once. */
  followsEnd: boolean;
}

/**
 * What a line is taken to need that was never drawn: no more than the lowest one does. When content gets lower
 * above its end, a phone moves twice as far.
 */
const LEAST_HEIGHT = 28;
/** What a thread is taken to show of such lines before it is laid out. */
const USUAL_THREAD = 600;
/** As far above and below what shows, lines are drawn: a throw reaches them a little later. */
const AHEAD = 1_500;
/** So far from it, those that are drawn stay. */
const BEHIND = 2_500;
/** How much of them a phone can draw without missing a frame. */
const AT_ONCE = 60;
/** It takes away more: as fast as a throw brings new ones, or a long way through the thread would keep them all. */
const GONE_AT_ONCE = 4 * AT_ONCE;
/** Of many that have gathered, as on a slow phone, this part: else each drawing would be slower than the last. */
const GONE_PART = 1 / 12;

/** A thread's lines, the oldest first, with the space between them and the heights they were drawn with. */
interface Heights<Line> {
  lines: readonly Line[];
  gap: number;
  heights: ReadonlyMap<LineId, number>;
}

/**
 * The ids of the lines to draw next: all that show, and a few more at a time of those around. What was
 * drawn before is among them unless it is far away. The same set when nothing is missing.
 */
export function nearLines(
  { lines, gap, heights }: Heights<ThreadLine>,
  drawn: ReadonlySet<LineId>,
  { height, toEnd, followsEnd }: Shown,
  /** Is drawn wherever it stands. */
  keptId: LineId | null,
): ReadonlySet<LineId> {
  const shown = height || USUAL_THREAD;
  const next = new Set<LineId>();
  const coming: Changing[] = [];
  const leaving: Changing[] = [];
  let end = 0;
  for (const { id } of [...lines].reverse()) {
    const own = heights.get(id) ?? LEAST_HEIGHT;
    const start = end + own;
    const awayFrom = (edge: number) => Math.max(0, edge - start, end - edge - shown);
    const away = followsEnd ? Math.min(awayFrom(0), awayFrom(toEnd)) : awayFrom(toEnd);
    end = start + gap;

    // By the oldest line the top holds its place when older ones come above it.
    const isNeeded = away === 0 || id === keptId || id === lines[0].id;
    if (isNeeded || (drawn.has(id) && away < BEHIND)) next.add(id);
    else if (drawn.has(id)) leaving.push({ id, own, away: -away });
    // One that was never drawn may take all the time there is.
    else if (away < AHEAD) coming.push({ id, own: heights.get(id) ?? AT_ONCE, away });
  }
  // The longer list first: a throw has time for one of them.
  const isDrawing = coming.length >= leaving.length;
  if (isDrawing) for (const { id } of nearest(coming, AT_ONCE)) next.add(id);
  const gathered = leaving.reduce((sum, { own }) => sum + own, 0);
  const gone = isDrawing ? [] : nearest(leaving, Math.max(GONE_AT_ONCE, gathered * GONE_PART));
  for (const one of leaving) if (!gone.includes(one)) next.add(one.id);
  return next.size === drawn.size && [...next].every((id) => drawn.has(id)) ? drawn : next;
}

interface Changing {
  id: LineId;
  own: number;
  away: number;
}

/** As many as there is time for. */
function nearest(lines: Changing[], atOnce: number): Changing[] {
  let height = 0;
  return lines
    .sort((one, other) => one.away - other.away)
    .filter(({ own }) => {
      const isInTime = height < atOnce;
      height += own;
      return isInTime;
    });
}

/** A line as it is, or the space of some that aren't drawn. That is known by the line above it. */
type ThreadPart<Line> = { line: Line } | { key: string; height: number };

/** What the thread is made of, from its top. */
export function threadParts<Line extends ThreadLine>(
  { lines, gap, heights }: Heights<Line>,
  drawn: ReadonlySet<LineId>,
): ThreadPart<Line>[] {
  const parts: ThreadPart<Line>[] = [];
  for (const line of lines) {
    const last = parts.at(-1);
    if (drawn.has(line.id)) {
      parts.push({ line });
      continue;
    }
    const height = heights.get(line.id) ?? LEAST_HEIGHT;
    if (last && "height" in last) last.height += gap + height;
    else parts.push({ key: `below ${last?.line.id}`, height });
  }
  return parts;
}
