import { roomSubtitle, shelfQuote } from "./room-words";

test.each([
  [0, "", "0 members • places & finds"],
  [1, "  Two days, one bus. ", "1 member • Two days, one bus."],
  [2, "a".repeat(36), `2 members • ${"a".repeat(36)}`],
  [12, "a".repeat(37), "12 members • places & finds"],
])("a room of %i, about %j, has the subtitle %j", (members, about, subtitle) => {
  expect(roomSubtitle(members, about)).toBe(subtitle);
});

test.each([
  [" ", "A quiet shelf for places and finds you share together."],
  [" Two days. ", "“Two days.”"],
  ["“Two” days", "“Two” days"],
  ['"Two" days', '"Two" days'],
  ["'Two' days", "“'Two' days”"],
])("the shelf quotes %j as %j", (about, quote) => {
  expect(shelfQuote(about)).toBe(quote);
});
