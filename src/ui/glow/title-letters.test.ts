import { titleLetters } from "./title-letters";

test.each([
  ["Fix", 3],
  ["Notifications", 13],
  ["Hampi, long weekend", 11],
  ["Who blinks first", 10],
  ["priyanka.raghunathan@kiru.example", 22],
  ["", 0],
])("%j on two lines is %i letters wide", (title, letters) => {
  expect(titleLetters(title)).toBe(letters);
});
