/*
 * Checks how a coaching line becomes speech: the once-only filter, the filter against repeats, and
 * the wording tests that sort sentences into picture notices and coaching cues.
 */
import { coachCue, pictureSentence } from "./coach-sentences";
import { coachOnce, nextSpoken } from "./coach-voice";

test("coaching sentences are said once in a run, all others each time", () => {
  let heard: readonly string[] = [];
  // The list of heard sentences is handed from step to step. Padding is trimmed before the lookup,
  // so " Perfect. " counts as a repeat, while "Go now" isn't a once-only sentence and passes
  // twice.
  const said = ["Perfect.", " Perfect. ", "Go now", "Go now", "  "].map((text) => {
    const step = coachOnce(heard, text);
    heard = step.heard;
    return step.say;
  });
  expect(said).toEqual(["Perfect.", null, "Go now", "Go now", null]);
});

test("nothing is spoken twice in a row", () => {
  expect(nextSpoken("Go now", " Come closer ")).toBe("Come closer");
  expect(nextSpoken("Come closer", " Come closer ")).toBeNull();
  expect(nextSpoken("", "  ")).toBeNull();
});

test.each([
  ["Step back until your head and both feet are in the picture.", true, false],
  ["Turn to the side.", true, false],
  ["Turn sideways", true, false],
  ["Camera ready", true, false],
  ["Knees apart", false, false],
  ["Go now", false, true],
  ["Put that knee down.", false, true],
  ["Bend the front knee.", false, false],
  ["", false, false],
])("%j is about the picture: %s, coaching: %s", (text, picture, coaching) => {
  expect([pictureSentence(text), coachCue(text)]).toEqual([picture, coaching]);
});
