import { nearestFrame } from "./nearest-frame";

const frame = (x: number, y: number, width = 100, height = 40) => ({ x, y, width, height });

test.each([
  ["what moved up into its place", [frame(0, 60), frame(0, 100)], 1],
  ["a card over it, however large", [frame(110, 100), frame(0, 80, 300, 200)], 1],
  ["what lies beside it rather than further up", [frame(0, 0), frame(110, 100)], 1],
  ["nothing that isn't laid out", [null, frame(0, 100, 0, 0)], -1],
])("of what stands around, %s is nearest", (_what, frames, expected) => {
  expect(nearestFrame(frame(0, 100), frames)).toBe(expected);
});
