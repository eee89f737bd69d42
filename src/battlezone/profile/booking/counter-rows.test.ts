import { emptyRow, leaveRow, rowText, startsOf, typeRow } from "./counter-rows";

// The clocks go forward on Sunday at 1:00.
const now = new Date(2026, 2, 25, 22, 10);
const typed = (text: string) => typeRow(emptyRow(1), text, now);
const starts = (...texts: string[]) => startsOf(texts.map(typed), now);

test.each([
  ["a blank row is left out", ["Tomorrow, 8:00 PM", " "], ["2026-03-26T20:00:00.000Z"]],
  ["summer time counts", ["Sunday, 8:00 PM"], ["2026-03-29T19:00:00.000Z"]],
  ["a text that doesn't read holds all back", ["Tomorrow, 8:00 PM", "Friday, 8"], []],
  ["a start that has passed holds all back", ["Tomorrow, 8:00 PM", "Today, 10:10 PM"], []],
  ["a clock that is skipped holds all back", ["Tomorrow, 8:00 PM", "Sunday, 1:30 AM"], []],
  ["nothing is no start", [""], []],
])("%s", (_, texts, sent) => expect(starts(...texts)).toEqual(sent));

test("a field that is left shows what was read, and keeps what wasn't", () => {
  const shown = (text: string) => rowText(leaveRow(typed(text)), now).replace(/\s/g, " ");
  expect(["tomorrow,8.00pm", "Friday, 8", "  "].map(shown)).toEqual([
    "Tomorrow, 8:00 PM",
    "Friday, 8",
    "",
  ]);
});

test("a start keeps its day past midnight, and says so, also while its field is open", () => {
  const row = typed("Tomorrow, 8:00 PM");
  const later = new Date(2026, 2, 26, 0, 5);
  for (const each of [row, leaveRow(row)]) expect(rowText(each, later)).toMatch(/^Today, 8:00/);
  expect(rowText(typed("Friday, 8"), later)).toBe("Friday, 8");
});
