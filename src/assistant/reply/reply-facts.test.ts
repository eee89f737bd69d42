/*
 * Checks which single fact takeFact picks from a text and what it leaves. The first table covers
 * both, the second has texts without a fact, and the third looks at how far the amount reaches.
 */
import { takeFact } from "./reply-facts";

test.each([
  ["10:00 at the cafe, ₹500", "₹500", "10:00 at the cafe"],
  ["Paid ₹450 to the grocer", "₹450", "Paid to the grocer"],
  ["Rs. 450 only", "Rs. 450", "only"],
  ["₹1,200, paid", "₹1,200,", "paid"],
  ["$3.5k raised", "$3.5k", "raised"],
  ["Lunch at 4 pm", "4 pm", "Lunch at"],
  ["12 km/h NE", "12 km/h", "NE"],
  ["25 °C", "25 °C", ""],
  ["5 min walk", "5 min", "walk"],
  ["Open 24 hours 7 days", "24 hours", "Open 7 days"],
  ["Total (₹450).", "₹450", "Total"],
  ["Paid ₹450. Thanks", "₹450", "Paid. Thanks"],
  ["Monday, 6:15 AM, T2", "6:15 AM", "Monday, T2"],
  ["Lunch (1 pm, Hall B)", "1 pm", "Lunch (Hall B)"],
])("%j gives %j and leaves %j", (text, fact, rest) => {
  // Money wins over a time that stands earlier, as in "10:00 at the cafe, ₹500".
  expect(takeFact(text)).toEqual({ fact, rest });
});

test.each([
  "Members 12",
  "Orders 3 pending",
  "Got 3 amazing cafes",
  "5 minutes walk",
  "Wind 12 km/hr",
  "Hall B",
])("%j holds no fact", (text) => {
  // The "rs" at the end of "Members" is no currency, and "km/hr" is no unit.
  expect(takeFact(text)).toEqual({ fact: "", rest: text });
});

test.each([
  ["₹450 kids menu", "₹450"],
  ["Rs 5k budget", "Rs 5k"],
  ["₹2.5 lakh in gold", "₹2.5 lakh"],
  ["₹300–500 for two", "₹300–500"],
  ["28-32°C today", "28-32°C"],
  ["-5°C at night", "-5°C"],
  ["₹4k–₹6k a night", "₹4k–₹6k"],
  ["₹500 to 3 friends", "₹500"],
  ["10 to 15 min walk", "10 to 15 min"],
  ["24°C to 31°C", "24°C to 31°C"],
  ["5 km to 3 shops", "5 km"],
  ["Dentist at 9.30 am", "9.30 am"],
  ["10:30 a.m. sharp", "10:30 a.m."],
  ["Nifty +1.2%", "+1.2%"],
  ["3 amazing cafes, 3 am", "3 am"],
])("the amount of %j is whole: %j", (text, fact) => {
  // A second half counts only if it is an amount too, so "₹500 to 3 friends" gives "₹500".
  expect(takeFact(text).fact).toBe(fact);
});
