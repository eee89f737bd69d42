import { encodedPathId, pathId } from "./path-id";

test.each([
  ["f3c1-uuid", "f3c1-uuid", "f3c1-uuid"],
  ["room:7+é@x", "room:7+é@x", "room%3A7%2B%C3%A9%40x"],
  ["../me", "..%2Fme", "..%2Fme"],
  ["..\\me", "..%5Cme", "..%5Cme"],
  ["%2e%2e", "%252e%252e", "%252e%252e"],
  ["a?b#c", "a%3Fb%23c", "a%3Fb%23c"],
  [".\t.", ".%09.", ".%09."],
  ["a b\u0000", "a%20b%00", "a%20b%00"],
])("%j goes into a path as %s, and encoded as %s", (id, raw, encoded) => {
  expect(pathId(id)).toBe(raw);
  expect(encodedPathId(id)).toBe(encoded);
});

test.each([".", ".."])("%j is nobody's id", (id) => {
  expect(() => pathId(id)).toThrow("Not found");
  expect(() => encodedPathId(id)).toThrow("Not found");
});
