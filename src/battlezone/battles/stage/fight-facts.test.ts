import { headline } from "./fight-facts";

test.each([
  ["check", { toStart: 65, isLate: false }, "Starts in 1:05"],
  ["check", { toStart: 0, isLate: false }, "Fight started"],
  ["check", { toStart: 0, isLate: true }, "Not started"],
  ["live", { toStart: 0, isLate: true }, "Fight started 0:42"],
  ["settled", { toStart: 0, isLate: true }, "Over"],
])("in the phase %j at %j a fight's header reads %j", (phase, start, text) =>
  expect(headline(phase, start, 42)).toBe(text),
);
