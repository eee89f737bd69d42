/*
 * Checks how typed text becomes a stake, is capped and is stepped.
 */
import { capStake, stakeOf, stepStake } from "./stake";

// Twenty nines lie beyond the safe integers, so they are no stake.
test.each([
  ["0", 0],
  ["007", 7],
  ["१२", 12],
  ["", null],
  ["12a", null],
  ["-1", null],
  ["1.5", null],
  ["9".repeat(20), null],
])("the stake in %j is %j", (typed, stake) => expect(stakeOf(typed)).toBe(stake));

test.each([
  ["1200", 500, "500"],
  ["007", 500, "7"],
  ["1000000", 2_000_000, "999999"],
  ["5", 3.9, "3"],
  ["5", -1, "0"],
  ["", 500, ""],
  ["12a", 500, "12a"],
])("of %j, with %d pulses at hand, the field keeps %j", (typed, cap, kept) =>
  expect(capStake(typed, cap)).toBe(kept),
);

// Text that is no stake steps from 0. From "9", one fewer is 8, which the 5 at hand cut to "5".
test.each([
  ["", 1, "1"],
  ["5", 1, "5"],
  ["0", -1, "0"],
  ["abc", -1, "0"],
  ["9", -1, "5"],
] as const)("from %j by %d, with 5 pulses at hand, leads to %j", (typed, step, next) =>
  expect(stepStake(typed, step, 5)).toBe(next),
);
