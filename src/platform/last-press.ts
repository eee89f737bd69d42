import type { Press } from "./press-meant";

/** What the finger pressed last; null after a press without a finger. */
export const lastPress: { current: Press | null } = { current: null };

/** The phone counts places from a window's top: where another is in front, the same place lies further down in it. */
export function lowerLastPress(points: number): void {
  if (lastPress.current) lastPress.current.y += points;
}
