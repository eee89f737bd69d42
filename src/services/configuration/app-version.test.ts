import { isAppVersionBelow } from "./app-version";

test.each([
  ["1.9.0", "1.10", true],
  ["1.2.3+45", "1.2.4", true],
  ["1.2", "1.2.0.1", true],
  ["", "0.1", true],
  ["2.0", "2.0.0", false],
  ["2.1.0-beta", "2.1.0", false],
  ["2.0.1", "2", false],
  ["1.0", " ", false],
  ["", "", false],
])("%j is below %j: %p", (installed, minimum, below) => {
  expect(isAppVersionBelow(installed, minimum)).toBe(below);
});
