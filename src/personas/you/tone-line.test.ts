/*
 * Checks that a voice with words left after trimming wins over the answers, which otherwise make
 * up the line.
 */
import { profileToneLine } from "./tone-line";

// Answers without a phrase, like icy, are left out.
test.each([
  ["“Warm,  with a   wink.”", {}, "warm, with a wink."],
  ["She's “dry” today", {}, "she's “dry” today"],
  [" ”' ", { warmth: "very_warm", slang: "lots" }, "very warm, and a little flirty"],
  ["", { length: " one_liners " }, "short"],
  [
    "",
    { warmth: "warm", length: "longer", slang: "some" },
    "warm, a little longer, and a little flirty",
  ],
  ["", { warmth: "icy", slang: "none" }, "still figuring out your tone"],
])("the voice %j with the answers %j reads %j", (voice, answers, line) => {
  expect(profileToneLine(voice, answers)).toBe(line);
});
