import { memberInitial } from "./member-initial";

test.each([
  [" kabir", "K"],
  ["👩‍🍳 Farhan", "👩‍🍳"],
  [" YOU ", "You"],
  [" ", "?"],
])("the disc of %j reads %j", (name, mark) => {
  expect(memberInitial(name)).toBe(mark);
});
