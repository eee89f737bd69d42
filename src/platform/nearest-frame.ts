import type { Frame } from "./reader-focus.types";

/** Which of them lies nearest to where another was, by its middle and then by its edges; -1 for none. */
export function nearestFrame(place: Frame, frames: readonly (Frame | null)[]): number {
  const x = place.x + place.width / 2;
  const y = place.y + place.height / 2;
  const distances = frames.map((frame) => {
    if (!frame?.width || !frame.height) return Infinity;
    const aside = Math.max(frame.x - x, 0, x - frame.x - frame.width);
    const above = Math.max(frame.y - y, 0, y - frame.y - frame.height);
    const apart = Math.hypot(frame.x - place.x, frame.y - place.y);
    return Math.hypot(aside, above) + apart / FAR;
  });
  const least = Math.min(...distances);
  return least < Infinity ? distances.indexOf(least) : -1;
}

/** More points than any window has: what lies over the place comes before all else. */
const FAR = 100_000;
