import { carryOver } from "./carry-over";

const before = { name: "Ferns", muted: false, posts: [{ id: 1, likes: 0 }] };
const after = { name: "Ferns", muted: true, posts: [{ id: 1, likes: 1 }] };

test.each<[string, unknown, unknown]>([
  ["as it was", before, after],
  ["as it is", after, after],
  [
    "with news, and else as it was",
    { ...before, name: "Moss", posts: [...before.posts, { id: 2, likes: 0 }] },
    { name: "Moss", muted: true, posts: [...after.posts, { id: 2, likes: 0 }] },
  ],
  [
    "with more likes",
    { ...before, posts: [{ id: 1, likes: 5 }] },
    { ...after, posts: [{ id: 1, likes: 5 }] },
  ],
  ["as nothing", null, null],
])("what is told %s has the change, and keeps what is new", (_, told, shown) => {
  expect(carryOver(told, before, after)).toEqual(shown);
});

test.each([
  ["without the new one", "a b c x", "a d c x"],
  ["from the next page on", "c x", "c x"],
  ["as it is", "a d c x", "a d c x"],
])("a list that is told %s has what came, and not what went", (_, told, shown) => {
  const list = (ids: string) => ids.split(" ").map((id) => ({ id }));
  expect(carryOver(list(told), list("a b c"), list("a d c"))).toEqual(list(shown));
});
