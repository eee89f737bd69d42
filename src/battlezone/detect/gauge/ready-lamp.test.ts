/*
 * Plays timed offers through holdLamp, each returned hold going into the next call, and checks
 * what the lamp shows at the end. The break at 1950 clears the wait, so it starts anew at 2000:
 * 3999 is 1 ms too early.
 */
import { freshLampHold, holdLamp } from "./ready-lamp";

test.each<[string, [number, boolean][], boolean]>([
  [
    "not before 2 s",
    [
      [0, true],
      [1999, true],
    ],
    false,
  ],
  [
    "after 2 s",
    [
      [0, true],
      [2000, true],
    ],
    true,
  ],
  [
    "not when a break came between",
    [
      [0, true],
      [1900, true],
      [1950, false],
      [2000, true],
      [3999, true],
    ],
    false,
  ],
  [
    "2 s after the break",
    [
      [0, true],
      [1900, true],
      [1950, false],
      [2000, true],
      [4000, true],
    ],
    true,
  ],
])("the lamp turns ready %s", (_, offers, ready) => {
  const lamp = offers.reduce((hold, [now, offer]) => holdLamp(hold, offer, now), freshLampHold());
  expect(lamp.ready).toBe(ready);
});
