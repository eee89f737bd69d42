/*
 * Feeds head turns one by one into `noteAim`, handing on its state, to check the resting turn it
 * learns.
 */
import { noteAim } from "./note-aim";

function aimOf(turns: (number | null)[]) {
  return turns.reduce((note, yaw) => noteAim(note.state, yaw, true), noteAim(null, null, false));
}

test("the head's rest is the middle of the turns that agree", () => {
  // 0.3 is left out as a stray and null is skipped. The middle of the four others is (0.02 + 0.05)
  // / 2 = 0.035.
  const aim = aimOf([0, 0.1, 0.3, 0.05, null, 0.02]);
  expect(aim).toMatchObject({ ready: true, base: expect.closeTo(0.035) });
  expect(aim.state.yaw).toEqual([0, 0.1, 0.05, 0.02]);
  expect(aimOf([0, 0.1, 0.05])).toMatchObject({ ready: false, base: null });
});

test("the rest follows the last eight turns and outlasts a long look away", () => {
  // The last eight turns run from 0.04 to 0.11, with their middle at 0.075.
  const drift = Array.from({ length: 12 }, (_, at) => at / 100);
  expect(aimOf(drift).base).toBeCloseTo(0.075);
  expect(aimOf([...drift, ...new Array(20).fill(0.6)]).base).toBeCloseTo(0.075);
});

test("a first turn that was the stray is dropped", () => {
  expect(aimOf([0.6, ...new Array(7).fill(0)])).toMatchObject({ ready: true, base: 0 });
});
