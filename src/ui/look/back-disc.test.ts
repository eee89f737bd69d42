import { backDiscOn } from "./back-disc";

test.each([
  ["#1C1917", "#000000"],
  [" 1c1917 ", "#000000"],
  ["#5D5D5D", "#000000"], // 279
  ["#5D5D5E", "#FFFFFF"], // 280
  ["#FFFFFF", "#FFFFFF"],
  ["#000", "#FFFFFF"],
  ["black", "#FFFFFF"],
])("on %j the disc is %s", (background, disc) => {
  expect(backDiscOn(background)).toBe(disc);
});
