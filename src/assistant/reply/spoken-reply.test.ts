/*
 * Checks that a reply's sentences, lists and cards become plain lines to read out, with the markup
 * gone, and that a draft is read even when the body is empty.
 */
import { spokenReply } from "./spoken-reply";

const CARDS = JSON.stringify([
  { title: "Blue Tokai", detail: "Coffee", url: "https://bluetokai.example" },
  { title: "Subko", detail: "Bread", url: "https://subko.example" },
]);

test.each([
  ["a sentence", "Done. **Anything** else?", "", "Done. Anything else?"],
  ["a list", "Bring:\n- rope\n- a lamp", "", "Bring:\nRope\nA lamp"],
  [
    "cards",
    `Near you:\n[[cards]]${CARDS}[[/cards]]`,
    "",
    "Near you:\nBlue Tokai. Coffee\nSubko. Bread",
  ],
  ["a draft alone", "", "See you at eight.", "See you at eight."],
])("%s is read out without its marks", (_what, body, draft, words) => {
  expect(spokenReply({ body, draft })).toBe(words);
});
