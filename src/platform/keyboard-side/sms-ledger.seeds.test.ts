import { newestFirst, textsUntil } from "./sms-ledger.seeds";

test("texts stay the same from day to day, and none stand in the same place", () => {
  const today = textsUntil(new Date("2026-12-23T20:00:00Z"));
  const tomorrow = textsUntil(new Date("2026-12-24T20:00:00Z"));
  const kept = tomorrow.filter(({ time }) => time <= today[0].time);
  expect(kept.length).toBeGreaterThan(250);
  expect(today.slice(0, kept.length)).toEqual(kept);
  expect(new Set(today.map(({ time, id }) => `${time} ${id}`)).size).toBe(today.length);
  expect([...today].sort(newestFirst)).toEqual(today);
});
