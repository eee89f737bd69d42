/*
 * Pins which cards shrink to a pill of one fact and which fact is set beside a row, as tables of
 * input and result.
 */
import { rowAside, statOf } from "./card-facts";

// With ₹25,000 taken out, "due monthly" leaves 11 characters, within the 18 allowed, while "due on
// the 5th of every month" leaves 29 and gives no pill.
test.each([
  ["₹450", "Grocer order", { value: "₹450", label: "Grocer order" }],
  ["Rent", "₹25,000 due monthly", { value: "₹25,000", label: "Rent · due monthly" }],
  ["Rent", "₹25,000 due on the 5th of every month", undefined],
  ["Meeting", "10:00–11:00", undefined],
  ["Meeting", "4 pm to 5 pm", undefined],
  ["Meeting", "3–5 pm", undefined],
  ["Meeting", "9.30 to 11 am", undefined],
  ["Meeting", "Hall B", undefined],
])("the pill of %j with %j", (title, detail, stat) => {
  expect(statOf({ title, detail })).toEqual(stat);
});

test.each([
  ["Tuesday, 10:00–11:00 at Hall B", "10:00–11:00 at Hall B", "Tuesday"],
  ["10:00–11:00 at Hall B", "10:00–11:00 at Hall B", ""],
  ["Paid ₹450 to the grocer", "Paid to the grocer", "₹450"],
  ["Members 12", "Members 12", ""],
])("%j shows %j with %j beside it", (text, detail, fact) => {
  expect(rowAside({ title: "", detail: text })).toEqual({ detail, fact });
});
