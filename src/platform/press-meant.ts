/** A press, and the button that it was on. */
export interface Press {
  /** One and the same for as long as the button is there. */
  button: unknown;
  /** What it does: something else with other words, and the same once more when it has rested. */
  job: { cameAt: number };
  /** On another page too, as a header's button does. */
  page: unknown;
  x: number;
  y: number;
  /** When it came; of the last press, when its outcome showed, and no number until then. */
  at: number;
}

/** Longer than the second tap of a double tap takes, and than an eye to see what has come. */
export const REST_MS = 500;

/** How far apart the two taps of a double tap may land. */
const REACH = 24;

/** Whether an eye has seen what came so many ms ago. Below zero another clock has begun, as tests do. */
export const isSeen = (since: number) => since < 0 || since >= REST_MS;

/**
 * Whether a press was meant for the button that it is on. Where the finger pressed last, another may have come
 * since: what was open has closed, a list has moved on, a question stands there. That one takes no press at first.
 * `changedAt` tells when anything moved last.
 */
export function isMeant(press: Press, last: Press | null, changedAt: number): boolean {
  const isNear = last && Math.abs(press.x - last.x) < REACH && Math.abs(press.y - last.y) < REACH;
  if (!isNear) return true;
  const hasStayed = press.button === last.button && press.page === last.page;
  if (hasStayed && press.job === last.job) return true;
  // What was pressed there itself hasn't moved there, whatever else has.
  const changes = [last.at, press.job.cameAt, ...(hasStayed ? [] : [changedAt])];
  return changes.every((at) => press.at - at >= REST_MS);
}

/** A button's words without its numbers: one that counts does the same at every press. */
export const wordsOf = (label: string | null | undefined) => (label ?? "").replace(/\d+/g, "");
