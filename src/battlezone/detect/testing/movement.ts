/** One step of a movement: what it changes from the resting look, and how long it lasts. */
export type Move<Look> = Partial<Look> & { ms: number };

/** Time that a face or a body takes to get from one look to the next. */
const EASE_MS = 80;

/** The look at a time after the movement began; past its end it rests. */
export function lookAt<Look extends Record<keyof Look, number>>(
  rest: Look,
  moves: readonly Move<Look>[],
  ms: number,
): Look {
  let before = rest;
  let start = 0;
  for (const { ms: length, ...change } of [...moves, { ms: Number.POSITIVE_INFINITY }]) {
    const look: Look = { ...rest, ...change };
    if (ms < start + length) return between(before, look, Math.min(1, (ms - start) / EASE_MS));
    before = look;
    start += length;
  }
  return rest;
}

function between<Look extends Record<keyof Look, number>>(a: Look, b: Look, share: number): Look {
  const look = { ...a };
  for (const key of Object.keys(a) as (keyof Look)[]) {
    look[key] = (a[key] + (b[key] - a[key]) * share) as Look[keyof Look];
  }
  return look;
}

export function lengthOf(moves: readonly { ms: number }[]): number {
  return moves.reduce((sum, { ms }) => sum + ms, 0);
}
