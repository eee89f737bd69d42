import { encoded, path, query } from "./path";

test.each([
  ["f3c1-uuid", "f3c1-uuid", "f3c1-uuid"],
  ["room:7+é@x", "room:7+é@x", "room%3A7%2B%C3%A9%40x"],
  ["../me", "..%2Fme", "..%2Fme"],
  ["..\\me", "..%5Cme", "..%5Cme"],
  ["%2e%2e", "%252e%252e", "%252e%252e"],
  ["a?b#c", "a%3Fb%23c", "a%3Fb%23c"],
  [".\t.", ".%09.", ".%09."],
  ["a b\u0000", "a%20b%00", "a%20b%00"],
  ["\ud83d", "\ud83d", "%EF%BF%BD"],
])("%j goes into a path as %s, and encoded as %s", (id, plain, whole) => {
  expect(path`/finds/${id}/keep`.address).toBe(`/finds/${plain}/keep`);
  expect(path`/finds/${encoded(id)}`.address).toBe(`/finds/${whole}`);
});

test.each([".", ".."])("%j is nobody's id", (id) => {
  expect(path`${path`/finds/${id}`}/keep`.address).toBeNull();
  expect(path`/finds/${encoded(id)}`.address).toBeNull();
});

test("a path is made of others, and of a query that holds only what is given", () => {
  const room = path`/rooms/${"a/b"}`;
  expect(path`${room}/posts${query({ sort: "new", before: null })}`.address).toBe(
    "/rooms/a%2Fb/posts?sort=new",
  );
  expect(path`${room}${query({ before: "" })}`.address).toBe("/rooms/a%2Fb");
});
