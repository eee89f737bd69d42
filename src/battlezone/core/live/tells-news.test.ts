import { tellsNews } from "./tells-news";

const fight = (id: string, status: string) => ({ id, status });
const before = { pulse: 50, offer: undefined, fight: undefined, people: ["Ana"] };
const now = { pulse: 43, offer: undefined, fight: fight("1", "countdown"), people: ["Ana", "Ben"] };

test.each([
  ["as it is now", now, false],
  ["as it was", before, false],
  ["as it was in between", { ...before, people: now.people }, false],
  ["without somebody who has gone", { ...now, people: ["Ben"] }, false],
  ["with somebody new", { ...before, people: ["Ana", "Cara"] }, true],
  ["with a fight that goes on", { ...now, fight: fight("1", "ready") }, true],
  [
    "with the pulse back",
    { ...now, pulse: 50, fight: undefined, result: fight("1", "void") },
    true,
  ],
])("a record %s: %j tells news: %s", (_, told, isNews) => {
  expect(tellsNews(told, [now, before])).toBe(isNews);
});
