/*
 * Checks the exact text that a contact's known fields are turned into, from none to all.
 */
import { compiledPersonality } from "./compiled-personality";

// A name alone says nothing. Relationship and closeness share a sentence only when both are there,
// and text that ends in "!" or "?" gets no full stop.
test.each([
  [{}, ""],
  [{ name: "Diya" }, ""],
  [{ tone: "dry" }, "They comes across as dry."],
  [{ relationship: "my sister!" }, "My sister!"],
  [{ closeness: "close" }, "Close."],
  [{ instructions: "likes\n  mangoes" }, "likes mangoes."],
  [{ instructions: "Late again?" }, "Late again?"],
  [
    {
      name: " Diya ",
      tone: "playful",
      goal: "keep the banter going",
      relationship: "sister",
      closeness: "Close",
      voice: "short lines",
      instructions: "no puns",
    },
    "Diya comes across as playful. Suggest should keep the banter going. Sister, Close. How they text: short lines. no puns.",
  ],
])("%o reads %j", (known, portrait) => {
  expect(compiledPersonality(known)).toBe(portrait);
});
