import { cleanHandle, handleProblem } from "./handle";

test.each([
  ["Asha K.", "ashak", true],
  ["९asha_1é", "asha_1", true],
  ["a".repeat(25), "a".repeat(20), true],
  ["1asha", "1asha", false],
  ["as", "as", false],
  ["", "", false],
])("%j becomes %j, which an account can have: %p", (typed, handle, isValid) => {
  expect(cleanHandle(typed)).toBe(handle);
  expect(handleProblem(handle) === "").toBe(isValid);
});
