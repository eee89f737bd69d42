/*
 * Checks each amount in both readings at once, the chip's label and the words for a screen reader.
 */
import { budgetChipLabel, spokenBudget } from "./budget-label";

// "999.999" is rounded to "1000.00" before its decimals are looked at, so it reads as a whole
// amount.
test.each([
  ["5000.00", "₹5,000", "Monthly budget ₹5,000"],
  ["12.5", "₹12.50", "Monthly budget ₹12.50"],
  ["1,00,000", "₹100,000", "Monthly budget ₹100,000"],
  ["1234567.5", "₹1,234,567.50", "Monthly budget ₹1,234,567.50"],
  ["999.999", "₹1,000", "Monthly budget ₹1,000"],
  ["", "Budget", "Set budget"],
  ["0.00", "Budget", "Set budget"],
  ["-5", "Budget", "Set budget"],
  ["a lot", "Budget", "Set budget"],
])("a budget of %j reads %s", (amount, label, spoken) => {
  expect(budgetChipLabel(amount)).toBe(label);
  expect(spokenBudget(amount)).toBe(spoken);
});
