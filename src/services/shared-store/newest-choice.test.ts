import { type Choice, newestChoice, newestPicks } from "./newest-choice";

const ours = (state: Choice["state"], before?: string): Choice => ({ text: "neon", state, before });

test.each([
  ["nothing is known here", undefined, "told"],
  ["ours was told before", ours("told"), "told"],
  ["ours waits", ours("waiting"), "waiting"],
  ["ours waits, and nobody has chosen since", ours("waiting", "ink"), "waiting"],
  ["ours waits, but somebody has chosen since", ours("waiting", "forest"), "told"],
] as const)('when %s, the server\'s "ink" leaves a choice that is %s', (_, choice, state) => {
  const newest = newestChoice(choice, "ink");
  expect(newest).toMatchObject({ state, text: state === "told" ? "ink" : "neon" });
  expect(newestChoice(newest, "neon")).toEqual({ state: "told", text: "neon" });
});

test.each([
  ["found", '["warm","dry"]', '["warm"]', '["warm","dry"]'],
  ["found", '["dry"]', '["warm"]', '["warm"]'],
  ["told", '["warm","dry"]', '["warm"]', '["warm"]'],
  ["waiting", '["warm"]', '["warm","dry"]', '["warm"]'],
  ["told", '["warm"]', "", '["warm"]'],
] as const)("of a list %s here, %s and %s leave %s", (state, text, theirs, left) => {
  expect(newestPicks("rewrite", { state, text }, theirs).text).toBe(left);
});
