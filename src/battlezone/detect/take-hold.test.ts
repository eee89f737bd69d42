/*
 * Replays rows of frame time in ms and condition through takeHold, feeding each returned state
 * into the next call, and compares the held flag of each frame.
 */
import { type HoldState, takeHold } from "./take-hold";

// In the long gap row, 0 to 500 exceeds 450 ms, so the run restarts at 500: 849 is only 349 ms in,
// 850 reaches 350.
test.each<[string, [number, boolean][], boolean[]]>([
  ["350 ms are reached", [0, 200, 400, 500].map((now) => [now, true]), [false, false, true, true]],
  ["two frames suffice", [0, 350].map((now) => [now, true]), [false, true]],
  [
    "a long gap breaks it",
    [0, 500, 849, 850].map((now) => [now, true]),
    [false, false, false, true],
  ],
  [
    "one miss breaks it",
    [
      [0, true],
      [300, false],
      [400, true],
      [700, true],
    ],
    [false, false, false, false],
  ],
  [
    "no time is no frame",
    [
      [0, true],
      [Number.NaN, true],
      [400, true],
    ],
    [false, false, false],
  ],
])("%s", (_, frames, expected) => {
  let state: HoldState | null = null;
  const held = frames.map(([now, on]) => {
    const hold = takeHold(state, now, on);
    state = hold.state;
    return hold.held;
  });
  expect(held).toEqual(expected);
});
