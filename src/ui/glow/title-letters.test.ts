import { titleLetters } from "./title-letters";

test.each([
  ["Fix", 3],
  ["Notifications", 13],
  ["Hampi, long weekend", 11],
  ["Who blinks first", 10],
  ["priyanka.raghunathan@kiru.example", 22],
  ["", 0],
  // Others give rooms their names.
  ["a ".repeat(50_000), 49_999],
  [`@${".".repeat(100_000)}`, 100_000],
])("%j on two lines is %i letters wide", (title, letters) => {
  expect(titleLetters(title)).toBe(letters);
});
