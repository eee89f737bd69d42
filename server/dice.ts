/** Gives whole numbers between two others, both included. */
export type Dice = (from: number, to: number) => number;

/** Dice that fall alike for the same seed, a number or some words. */
export function createDice(seed: number | string): Dice {
  let state = (typeof seed === "number" ? seed : numberFor(seed)) * 7919 + 17;
  return (from, to) => {
    state = (state * 48271) % 2147483647;
    return Math.round(from + (state / 2147483647) * (to - from));
  };
}

const numberFor = (words: string): number =>
  [...words].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 100_003, 7);
