/*
 * Gives a new match a made-up verdict and backers, then checks what pulsePayouts returns for them,
 * so no fight has to be run.
 */
import { newMatch } from "./match";
import { pulsePayouts } from "./pulse-payouts";

// With odd parts, 2 matched pulse over three backers of 1 rounds the running share to 1, 1 and 2,
// so they gain 1, 0 and 1.
test.each([
  ["the smaller side is matched", "a", { x: ["a", 5], y: ["b", 3] }, { x: 8, y: 0 }],
  ["what is too much comes back", "b", { x: ["a", 5], y: ["b", 3] }, { x: 2, y: 6 }],
  [
    "odd parts add up",
    "a",
    { x: ["a", 1], y: ["a", 1], z: ["a", 1], w: ["b", 2] },
    { x: 2, y: 1, z: 2, w: 0 },
  ],
  ["nobody has won", null, { x: ["a", 5], y: ["b", 3] }, { x: 5, y: 3 }],
])("of the pulse, %s", (_, winner, backers, expected) => {
  const offer = { id: "1", sender: "a", recipient: "b", stake: 0, at: 0 };
  const match = newMatch(offer, "blink", 0, () => false);
  match.verdict = { at: 0, winner, reason: "" };
  for (const [id, [on, pulse]] of Object.entries(backers)) {
    match.backers.set(id, { on: String(on), pulse: Number(pulse) });
  }
  expect(Object.fromEntries(pulsePayouts(match))).toEqual(expected);
});
