import {
  bareList,
  count,
  flag,
  id,
  listAnswer,
  listOf,
  moment,
  oneOf,
  optional,
  pageOf,
  recordReader,
  text,
  textOrNull,
  written,
} from "./record-reader";

const readRoom = recordReader({
  id,
  name: text,
  seen_at: textOrNull,
  members: count,
  open: flag,
  kind: oneOf("room", "zone"),
  tags: listOf(text),
  cover: optional(recordReader({ id })),
});
const BARE = { name: "", seen_at: null, members: 0, open: false, kind: "room", tags: [] };

test.each([
  [{ id: "r1" }, { id: "r1", ...BARE }],
  [
    { id: 7, name: null, seen_at: 5, members: -1, open: "yes", kind: "cave", tags: {}, cover: {} },
    { id: "7", ...BARE },
  ],
  [
    {
      id: "r2",
      name: "Tea",
      members: 2.5,
      open: true,
      kind: "zone",
      tags: ["a", 1],
      cover: { id: 1 },
    },
    {
      id: "r2",
      ...BARE,
      name: "Tea",
      members: 2.5,
      open: true,
      kind: "zone",
      tags: ["a", ""],
      cover: { id: "1" },
    },
  ],
])("%j reads as a whole record", (sent, room) => {
  expect(readRoom(sent)).toEqual(room);
});

test.each([
  null,
  undefined,
  "soon",
  5,
  [],
  {},
  { id: null },
  { id: "" },
  { id: {} },
  { detail: "soon" },
])("%j is no record", (sent) => {
  expect(() => readRoom(sent)).toThrow();
});

test.each([
  ["Tea", "Tea"],
  [7, "7"],
  [null, "Other"],
  [{ name: "Tea" }, "Other"],
  [[], "Other"],
])("%j is written as %s", (sent, shown) => {
  expect(written("Other")(sent)).toBe(shown);
});

test("a list leaves out what can't be read, and a page knows where it goes on", () => {
  const items = [null, { id: "a" }, {}, "b"];
  expect(pageOf(recordReader({ id }))({ items, next_cursor: 5 })).toEqual({
    items: [{ id: "a" }],
    next_cursor: null,
    total: 1,
  });
  expect(listAnswer(recordReader({ id }))(items)).toEqual([{ id: "a" }]);
});

test.each([{ items: null }, { next_cursor: null }, { total: 0, items: [] }, { shelves: [] }])(
  "%j is an empty list",
  (sent) => {
    expect(listAnswer(text)(sent)).toEqual([]);
    expect(pageOf(text)(sent)).toEqual({ items: [], next_cursor: null, total: 0 });
  },
);

test.each([undefined, "soon", {}, { items: "soon" }, { message: "soon" }, { detail: "soon" }])(
  "%j is no list",
  (sent) => {
    expect(() => listAnswer(text)(sent)).toThrow();
    expect(() => pageOf(text)(sent)).toThrow();
  },
);

test("null is a bare list without entries, and no other", () => {
  expect(bareList(text)(null)).toEqual([]);
  expect(() => bareList(text)(undefined)).toThrow();
  expect(() => listAnswer(text)(null)).toThrow();
  expect(() => pageOf(text)(null)).toThrow();
});

test.each([
  ["2026-03-01T15:04:00", "2026-03-01T15:04:00Z"],
  ["2026-03-01 15:04:00.123456", "2026-03-01T15:04:00.123456Z"],
  ["2026-03-01T15:04:00Z", "2026-03-01T15:04:00Z"],
  ["2026-03-01T20:34:00+05:30", "2026-03-01T20:34:00+05:30"],
  ["2026-03-01", "2026-03-01"],
  ["soon", "soon"],
  [null, ""],
])("the moment %j is read as %j", (sent, read) => expect(moment(sent)).toBe(read));
