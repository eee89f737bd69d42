/*
 * After a lost answer, a sent text counts as arrived while the words it added are still there,
 * whatever others have appended.
 */
import { hasArrived } from "./edit";

test.each([
  ["Tea", "Tea, late", "Tea, late, with Amma", true],
  ["Tea", "Tea, late", "Tea, with Amma", false],
  ["お茶。", "お茶。夜に電話。", "お茶。夜に電話。ハンピに住む。", true],
  ["お茶。", "お茶。夜に電話。", "お茶。ハンピに住む。", false],
])("of %j, %j was sent; where it reads %j now, it has arrived: %p", (base, sent, now, arrived) => {
  const edit = { base, given: sent, typed: sent, sent };
  expect(hasArrived(edit, now, false)).toBe(arrived);
});
