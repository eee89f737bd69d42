import { joinList, pickInList, withoutTold } from "./picked-list";

const known = { text: '["warm","dry"]' };

test.each([
  ["is the server's when all of it was told", known, '["warm"]', '["warm"]'],
  [
    "keeps what was added",
    { ...known, picks: { dry: true } },
    '["warm","humor"]',
    '["warm","humor","dry"]',
  ],
  [
    "keeps what was taken away",
    { ...known, picks: { humor: false } },
    '["humor","warm"]',
    '["warm"]',
  ],
  ["doesn't lose its last entry", { ...known, picks: { humor: false } }, '["humor"]', '["humor"]'],
  ["stays when the server has none", known, "", '["warm","dry"]'],
  ["that was found keeps what it has on top", { ...known, picks: {} }, '["dry"]', '["dry","warm"]'],
  ["that was found gives way to another", { ...known, picks: {} }, '["humor"]', '["humor"]'],
])("a list %s", (_, list, theirs, text) => {
  const joined = joinList("rewrite", list, theirs);
  expect(joined.text).toBe(text);
  expect(joinList("rewrite", joined, theirs)).toEqual(joined);
});

test("what is picked again while the server hears of it waits on", () => {
  const first = pickInList("rewrite", known, '["warm","dry","humor"]');
  const second = pickInList("rewrite", first, '["dry","casual"]');
  expect(withoutTold(second, first).picks).toEqual({ humor: false, warm: false, casual: true });
  expect(withoutTold(first, first)).toEqual({ text: first.text });
});

test("the first pick is one of those that the key offers by itself, and another order is none", () => {
  const first = pickInList("rewrite", { text: "" }, '["warm","humor","professional","dry"]');
  expect(first.picks).toEqual({ dry: true });
  expect(pickInList("rewrite", known, '["dry","warm"]')).toEqual({ text: '["dry","warm"]' });
});
