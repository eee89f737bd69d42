/*
 * Follows one draft through the line functions, forward and back again.
 */
import {
  activeLine,
  earlierLines,
  withActiveLine,
  withNewLine,
  withoutEmptyLine,
} from "./draft-lines";

test("a draft grows line by line and goes back the same way", () => {
  let draft = withActiveLine("", "Hey");
  draft = withNewLine(withNewLine(draft));
  expect(earlierLines(draft)).toEqual(["Hey", ""]);
  expect(activeLine(draft)).toBe("");

  draft = withActiveLine(draft, "Are you free?");
  expect(draft).toBe("Hey\n\nAre you free?");
  // A draft that ends in text stays as it is.
  expect(withoutEmptyLine(draft)).toBe(draft);

  // The first call removes the break after the blank line, the second the one after "Hey".
  draft = withoutEmptyLine(withoutEmptyLine(withActiveLine(draft, "")));
  expect(draft).toBe("Hey");
  expect(withoutEmptyLine(withActiveLine(draft, ""))).toBe("");
});
