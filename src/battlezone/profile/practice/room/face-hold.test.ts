import type { PractisedGame } from "../../../core/zone-game-table";
import type { FaceSignal } from "../../../detect/detection";
import { freshHold, holdLength, holdRank, restHold, seeFace } from "./face-hold";

const calm: FaceSignal = {
  inFrame: true,
  blink: false,
  laugh: false,
  away: false,
  wide: false,
  issue: "",
  detail: "",
};
const out = { ...calm, inFrame: false };

/** A hold that begins at 1000 ms, with 5 s to beat. */
const begin = (kind: PractisedGame) => seeFace(freshHold(5000), kind, calm, 1000);

test.each([
  ["blink", { blink: true }, "You blinked."],
  ["laugh", { laugh: true }, "You smiled."],
  ["look", { away: true }, "You looked away."],
  ["blink", { laugh: true, away: true }, ""],
] as const)("%s takes %j for %j", (kind, seen, loss) => {
  const hold = seeFace(begin(kind), kind, { ...calm, ...seen }, 8000);
  expect(hold.loss).toBe(loss);
  expect(holdLength(hold, 9000)).toBe(loss ? 7000 : 8000);
  expect(hold.best).toBe(loss ? 7000 : 5000);
  // What comes later changes nothing.
  if (loss) expect(seeFace(hold, kind, calm, 9000)).toBe(hold);
});

test("a hold begins with the face, and goes on without it", () => {
  const before = seeFace(freshHold(0), "look", out, 1000);
  expect(holdLength(before, 4000)).toBe(0);
  expect(holdLength(seeFace(begin("look"), "look", out, 2000), 4000)).toBe(3000);
});

test("a hold that rests takes up where it stopped", () => {
  const resting = restHold(begin("blink"), 3000);
  expect(holdLength(resting, 900_000)).toBe(2000);
  expect(holdLength(seeFace(resting, "blink", calm, 900_000), 901_000)).toBe(3000);
});

test.each([
  [5000, 5000, false, "best"],
  [5000, 5001, false, "past"],
  [5000, 5001, true, "newBest"],
  [0, 5001, true, "best"],
])("with %d ms to beat, %d ms (lost: %s) is %s", (toBeat, length, isLost, rank) => {
  expect(holdRank({ ...freshHold(toBeat), loss: isLost ? "You blinked." : "" }, length)).toBe(rank);
});
