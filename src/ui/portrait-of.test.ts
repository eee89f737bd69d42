import { portraitOf } from "./portrait-of";

jest.mock("../assets/portraits/stitch-portraits", () => ({ stitchPortraits: [0, 1, 2, 3] }));

test.each([
  ["x", 0],
  ["abc", 2],
  ["friend:42", 2],
  ["", 0],
])("the face of %j is number %i", (id, place) => {
  expect(portraitOf(id)).toBe(place);
});
