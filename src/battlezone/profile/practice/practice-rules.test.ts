import { holdClock, practicePictureLine } from "./practice-rules";

test.each([
  [-1, "0:00.0"],
  [999, "0:00.9"],
  [59_999, "0:59.9"],
  [65_432, "1:05.4"],
  [9_999_999, "1:00:00.0"],
])("a hold of %d ms reads %s", (ms, text) => expect(holdClock(ms)).toBe(text));

test("only cues about the picture are shown", () => {
  expect(practicePictureLine("come closer to the camera.")).toBe("Come closer to the camera.");
  expect(practicePictureLine("Go now")).toBe("");
});
