/** A press, and the button that it was on. */
export interface Press {
  /** The same as long as the button is, and does the same. */
  button: object;
  x: number;
  y: number;
  at: number;
}

/** Longer than the second tap of a double tap takes, and than an eye to see what has come. */
export const REST_MS = 500;

/** How far apart the two taps of a double tap may land. */
const REACH = 24;

/**
 * Whether a press was meant for the button that it is on. Where the finger pressed last, another may have come
 * since: what was open has closed, a list has moved on, a question stands there. That one takes no press at first.
 * `cameAt` tells when it came, as far as that is known.
 */
export function isMeant(press: Press, last: Press | null, cameAt: number): boolean {
  if (!last || press.button === last.button) return true;
  const isNear = Math.abs(press.x - last.x) < REACH && Math.abs(press.y - last.y) < REACH;
  return !isNear || press.at - Math.max(last.at, cameAt) >= REST_MS;
}

/** A button's words without its numbers: one that counts does the same at every press. */
export const wordsOf = (label: string | null | undefined) => (label ?? "").replace(/\d+/g, "");
