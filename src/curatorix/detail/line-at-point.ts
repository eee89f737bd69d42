interface LaidOutLine {
  y: number;
  height: number;
  text: string;
}

/** How far a height is from a line; 0 within it. */
const distanceTo = ({ y, height }: LaidOutLine, at: number) => Math.max(0, y - at, at - y - height);

/** The line of a laid-out text at a height, or the nearest one; without any, the text's first line. */
export function lineAtPoint(lines: readonly LaidOutLine[], y: number, fallback: string): string {
  const [first, ...others] = lines;
  if (!first) return fallback.split("\n")[0] || fallback;
  return others.reduce(
    (nearest, line) => (distanceTo(line, y) < distanceTo(nearest, y) ? line : nearest),
    first,
  ).text;
}
