import type { Press } from "./press-meant";

/** What the finger pressed last; null after a press without a finger. */
export const lastPress: { current: LastPress | null } = { current: null };

interface LastPress extends Press {
  /** When a dialog has gone by itself since. */
  bareAt?: number;
}

/** The phone counts places from a window's top: where another is in front, the same place lies further down in it. */
export function lowerLastPress(points: number): void {
  if (lastPress.current) lastPress.current.y += points;
}
