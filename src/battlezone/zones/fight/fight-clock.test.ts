/*
 * Checks how `clockLead` weighs a new server time against the known lead: a higher lead replaces
 * it, a somewhat lower one doesn't, a far lower one does.
 */
import { clockLead } from "./fight-clock";

const NOW = Date.parse("2026-05-01T12:00:00Z");

test.each([
  ["the first answer", null, -5000, -5000],
  ["a faster answer", 700, 900, 900],
  ["a slow answer", 900, -2000, 900],
  ["a clock that was set back", 900, -60_000, -60_000],
])("%s: %s and %i make %i", (_, known, told, lead) =>
  expect(clockLead(known, new Date(NOW + told).toISOString(), NOW)).toBe(lead),
);

test("an answer without a time leaves the clock as it is", () => {
  expect(clockLead(900, "", NOW)).toBe(900);
  expect(clockLead(null, "", NOW)).toBe(0);
});
