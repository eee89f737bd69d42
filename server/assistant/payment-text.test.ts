/*
 * Checks `readPayment` with two tables: texts that tell of a payment, with its amount and shop,
 * and texts that mention money although nothing was paid, for which the result has to be
 * undefined.
 */
import { readPayment } from "./payment-text";

// Amounts are in paise, so Rs 249.50 is 24950. Two rows also state a balance; in the third it
// comes first, and would be read as the amount if it weren't cut out beforehand.
test.each([
  [
    "Sent Rs.75.00 from Fern Bank A/C x1234 To MEERA STORES On 22/12/26 Ref 5566",
    7500,
    "Meera Stores",
  ],
  [
    "You've spent Rs 560 via Card xx22 at THE BRASS LADLE on 20-12. Avl bal Rs 12,000",
    56000,
    "The Brass Ladle",
  ],
  ["Avl Bal in A/c XX12 is Rs.9,000 after Rs.100 was debited towards METRO", 10000, "Metro"],
  [
    "A/c XX12 debited for Rs 249.50 on 22-Dec; CHAI CORNER credited. UPI:1234.",
    24950,
    "Chai Corner",
  ],
  ["Rs 70 debited to NEEM BOOKS. It will be credited within 2 hours.", 7000, "Neem Books"],
  ["Thank you! ₹850 paid to Dr. Pinto via UPI.", 85000, "Dr. Pinto"],
])("%s", (text, paise, shop) => {
  expect(readPayment(text)).toEqual({ isRefund: false, paise, shop });
});

test.each([
  ["You have received Rs 300 from KABIR in A/c XX12"],
  ["Refund of Rs 399 initiated. It will reach you within 5 days."],
  ["Total due on card XX12: Rs 8,000. Ignore if already paid."],
  ["A/c XX12 was not debited: your payment of Rs 90 failed."],
])("%s: nothing was paid", (text) => {
  expect(readPayment(text)).toBeUndefined();
});
