import { headline } from "./fight-facts";

test.each([
  ["check", { toStart: 65, isLate: false }, "Starts in 1:05"],
  ["check", { toStart: 0, isLate: false }, "Fight started"],
  ["check", { toStart: 0, isLate: true }, "Not started"],
  ["live", { toStart: 0, isLate: true }, "Fight started 0:42"],
  ["live", { toStart: 0, isLate: true }, "Over", 0],
  ["settled", { toStart: 0, isLate: true }, "Over"],
])("in the phase %j at %j a fight's header reads %j", (phase, start, text, left = 42) =>
  expect(headline(phase, start, left)).toBe(text),
);
