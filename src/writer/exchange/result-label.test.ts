/*
 * Pins the order in which number, tone and place decide a result's label.
 */
import { WRITER_MODE_COPY } from "./mode-copy";
import { numberedLabel, versionLabel } from "./result-label";

test("versions in a tone that was asked for are counted up to three", () => {
  const labels = [0, 1, 2, 3].map((position) => numberedLabel(position, "clearer"));
  expect(labels).toEqual(["One", "Two", "Three", "Clearer"]);
});

test.each([
  ["softer", 0, "Softer"],
  ["", 1, "Natural"],
  ["constructor", 5, "Constructor"],
  [" ", 5, "Option 6"],
])("tone %j in place %i is called %s", (tone, position, label) => {
  // The detect list has three entries, so place 1 finds Natural, while place 5 finds nothing and
  // leaves the tone or the number to decide.
  expect(versionLabel(tone, position, WRITER_MODE_COPY.detect.versions)).toBe(label);
});
