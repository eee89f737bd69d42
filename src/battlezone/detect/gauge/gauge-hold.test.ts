/*
 * Runs timed readings through `holdLevels`, handing each state to the next call, and keeps the
 * moments of painting.
 */
import { freshGaugeHold, holdLevels } from "./gauge-hold";

const level = (value: number) => ({ size: value, steady: value, light: value });

/** The times of the paints and the size gauge painted then. */
function paints(readings: [now: number, value: number][]): [number, number][] {
  let hold = freshGaugeHold();
  return readings.flatMap(([now, value]): [number, number][] => {
    const { changed, state } = holdLevels(hold, level(value), now);
    hold = state;
    return changed ? [[now, state.shown.size]] : [];
  });
}

test("the first paint comes 500 ms after the first reading, the next for a clear move", () => {
  const steady = [0, 200, 400, 600, 1200].map((now): [number, number] => [now, 0.8]);
  expect(paints(steady)).toEqual([[600, 0.8]]);
  // The smoothed level falls to 0.725 at 1300, a move of 0.075 and below the step of 0.08. At 1400
  // it is (0.725 + 0.63) / 2 = 0.6775, which is far enough.
  expect(paints([...steady, [1300, 0.65], [1400, 0.63]])).toEqual([
    [600, 0.8],
    [1400, 0.6775],
  ]);
  expect(paints([...steady, [700, 0]])).toEqual([[600, 0.8]]);
});
