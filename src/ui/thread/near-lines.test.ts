import { type LineId, nearLines, threadParts } from "./near-lines";

const lines = Array.from({ length: 300 }, (_, at) => ({ id: at + 1 }));
// With the gap, each takes 100 points.
const all = { lines, gap: 16, heights: new Map(lines.map(({ id }) => [id, 84])) };
const NONE = new Set<LineId>();
const at = (toEnd: number, height = 500) => ({ height, toEnd, followsEnd: false });

/** Looks until nothing changes any more. */
function settled(shown: Parameters<typeof nearLines>[2], before: ReadonlySet<LineId> = NONE) {
  for (let drawn = before; ; ) {
    const next = nearLines(all, drawn, shown, null);
    if (next === drawn) return next;
    drawn = next;
  }
}
/** The first and the last of them, and how many they are. The oldest line is always drawn as well. */
const ends = (drawn: ReadonlySet<LineId>) => {
  const ids = [...drawn].map(Number).filter((id) => id > 1);
  return [Math.min(...ids), Math.max(...ids), ids.length];
};

test("what shows is drawn at once, and what is around it little by little", () => {
  expect(ends(nearLines(all, NONE, at(10_000), null))).toEqual([195, 201, 7]);
  expect(ends(settled(at(10_000)))).toEqual([181, 215, 35]);
});

test("a thread that isn't laid out yet draws as much as any phone shows", () => {
  const unknown = { ...all, heights: new Map() };
  expect(ends(nearLines(unknown, NONE, at(0, 0), null))).toEqual([286, 300, 15]);
});

test("lines stay for a while, and leave little by little", () => {
  const before = settled(at(10_000));
  expect(ends(settled(at(10_900), before))).toEqual([172, 215, 44]);
  const after = nearLines(all, before, at(20_000), null);
  expect([...before].filter((id) => !after.has(id))).toHaveLength(3);
  expect(ends(settled(at(20_000), before))).toEqual([81, 115, 35]);
});

test.each([
  ["", 200, 60],
  [" on a slow phone", 750, 120],
])(
  "a throw through the whole thread%s keeps few lines beside those around it",
  (_, points, most) => {
    const counts: number[] = [];
    let drawn: ReadonlySet<LineId> = NONE;
    for (let toEnd = 0; toEnd < 29_000; toEnd += points) {
      drawn = nearLines(all, drawn, at(toEnd), null);
      counts.push(drawn.size);
    }
    expect(Math.max(...counts)).toBeLessThan(most);
  },
);

test("who may be taken to the end finds it drawn", () => {
  const drawn = nearLines(all, NONE, { ...at(10_000), followsEnd: true }, null);
  expect([1, 200, 300].map((id) => drawn.has(id))).toEqual([true, true, true]);
});

test("a line that is kept is drawn wherever it stands, with space around it", () => {
  const drawn = nearLines(all, NONE, at(0), 7);
  const parts = threadParts(all, drawn);
  expect(parts.slice(0, 4)).toEqual([
    { line: { id: 1 } },
    { key: "below 1", height: 5 * 100 - 16 },
    { line: { id: 7 } },
    { key: "below 7", height: (300 - 7 - 7) * 100 - 16 },
  ]);
});
