import {
  followToShelf,
  goBack,
  openPage,
  openShelf,
  type Route,
  type Routes,
  routeKey,
  showsPlaceBar,
} from "./routes";

const library: Route = { kind: "library" };
const find: Route = { kind: "find", findId: "f" };
const shelf = (name: string): Route => ({ kind: "shelf", shelf: name });
const keys = (routes: readonly (Route | undefined)[] | null) =>
  routes?.map(routeKey).join(" > ") ?? null;

test.each<[string, Routes, string]>([
  ["a find", openPage([library], find), "library > find:f"],
  ["the same find twice", openPage([library, find], find), "library > find:f"],
  ["a shelf by its trimmed name", openShelf([library], " Tea "), "library > shelf:Tea"],
  ["a shelf in place of another", openShelf([shelf("Tea"), find], "Read"), "find:f > shelf:Read"],
  [
    "a shelf that was searched",
    openShelf([library, { kind: "search" }], "Tea"),
    "library > shelf:Tea",
  ],
  ["no shelf without a name", openShelf([library], " "), "library"],
  [
    "a find's new shelf",
    followToShelf([library, shelf("Tea"), find], "Read"),
    "library > shelf:Read",
  ],
])("opens %s", (_, routes, opened) => {
  expect(keys(routes)).toBe(opened);
});

test.each<[Routes, boolean, string | null]>([
  [[library, shelf("Tea")], false, "library"],
  [[library], false, ""],
  [[], false, null],
  [[find], true, null],
  [[shelf("Tea")], true, null],
  [[find, shelf("Tea")], true, "find:f"],
])("back from %j, begun on a find: %s, leads to %j", (routes, beganOnFind, left) => {
  expect(keys(goBack(routes, beganOnFind))).toBe(left);
});

test("only the first pages have room for the place bar", () => {
  expect([[], [library], [library, find], [find]].map(showsPlaceBar)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});
