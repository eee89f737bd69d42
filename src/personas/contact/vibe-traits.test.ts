/*
 * Checks which labels vibeTraitsFromPersona gives for a persona, and in which order.
 */
import { vibeTraitsFromPersona } from "./vibe-traits";

// "no breakfast" counts as fast because signs match inside words. The tone "fast texter" leaves
// three labels, as its own chip repeats the first and is dropped.
test.each([
  [{}, "Fast texter, Makes plans, No paragraphs, Playful"],
  [{ tone: "Sarcastic" }, "Fast texter, Makes plans, No paragraphs, Sarcastic"],
  [{ tone: "playful", instructions: "warm" }, "Playful, Fast texter, Makes plans, No paragraphs"],
  [{ tone: "deep" }, "Warm tone, Fast texter, Makes plans, No paragraphs"],
  [{ voice: "Long-text habit, one-liners" }, "Fast texter, No paragraphs, Makes plans, Playful"],
  [{ instructions: "no breakfast, funny" }, "Fast texter, Playful, Makes plans, No paragraphs"],
  [
    { tone: "witty", voice: "chill, quick", goal: "weekend plans", instructions: "no paragraphs" },
    "Fast texter, Makes plans, No paragraphs, Playful",
  ],
  [{ tone: "fast texter" }, "Fast texter, Makes plans, No paragraphs"],
])("%o gives %s", (persona, traits) => {
  const labels = vibeTraitsFromPersona(persona).map(({ label }) => label);
  expect(labels.join(", ")).toBe(traits);
});
