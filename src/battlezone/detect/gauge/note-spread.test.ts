/*
 * Feeds noteSpread a row of samples, handing each returned state back in as the next window, and
 * checks how many samples stay, how their spread is told and that a window passed in stays as it
 * was.
 */
import { noteSpread } from "./note-spread";

function spreadOf(values: number[], gap: number) {
  let note: ReturnType<typeof noteSpread> | null = null;
  values.forEach((value, at) => {
    note = noteSpread(note?.state ?? null, at * gap, value, 0, true);
  });
  return note as ReturnType<typeof noteSpread> | null;
}

test("the spread covers the last 1,200 ms, and at most 20 samples", () => {
  const values = new Array(40).fill(0);
  // Times run from 0 to 3900, so 2700 to 3900 stay: 13 samples, as a sample exactly 1,200 ms old
  // still counts.
  expect(spreadOf(values, 100)?.state.t).toHaveLength(13);
  expect(spreadOf(values, 10)?.state.t).toHaveLength(20);
});

test("the spread is that of the middle half, told after six samples", () => {
  expect(spreadOf([0, 1, 2, 3, 90], 10)).toMatchObject({ spread: 2, ready: false });
  // The quartiles fall between samples here: 3.75 - 1.25 = 2.5, and the stray 90 has no pull.
  expect(spreadOf([0, 1, 2, 3, 4, 90], 10)).toMatchObject({ spread: 2.5, ready: true });
});

test("a frame without a face adds nothing, and a window is not changed", () => {
  const first = noteSpread(null, 0, 1, 1, true);
  noteSpread(first.state, 10, 1, 1, true);
  expect(noteSpread(first.state, 20, 1, 1, false).state).toEqual({ t: [0], l: [1], r: [1] });
});
