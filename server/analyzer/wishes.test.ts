/*
 * Checks what wishesIn draws from whole notes, and that isWanted compares words and not letters.
 */
import { isWanted, wishesIn } from "./wishes";

/**
 * What a case doesn't name must come out empty, so a wish found by mistake fails the test too.
 */
const NONE = { tone: "", readers: "", niche: "", cta: "", avoided: [] };

test.each([
  ["", {}],
  ["Mango cake without oven, strong CTA please", {}],
  ["funny, for busy students and tired parents", { tone: "humor", readers: "busy students" }],
  [
    "CTA: come by on Sunday. Niche is street food",
    { cta: "Come by on Sunday", niche: "street food" },
  ],
  ["Warm. Don't say “easy”, hack or funny", { tone: "warm", avoided: ["easy", "hack", "funny"] }],
])("the notes %j ask for %j", (notes, wishes) => {
  expect(wishesIn(notes)).toEqual({ ...NONE, ...wishes });
});

// "Start" contains "art", yet doesn't count.
test("a word to avoid is found as a word", () => {
  expect(isWanted("Start with the art.", ["Art"])).toBe(false);
  expect(isWanted("Start here.", ["art"])).toBe(true);
});
