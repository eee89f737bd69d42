import { withLateLetters } from "./late-letters";

test.each([
  ["once a text is sent", ["On my way", ""], "On my wayW", "W"],
  ["once its field is empty", ["On my way", ""], "W", "W"],
  ["once another line has begun", ["Hey", ""], "HeyS", "S"],
  ["once a text that couldn't be sent is back", ["bri", "At five\nbri"], "brin", "At five\nbrin"],
  ["before what the app has added", ["bring", "bring salt"], "I bring", "I bring salt"],
  ["in a text that was sent and is back", ["Hi", "", "Hi"], "Hi!", "Hi!"],
  ["in what is gone", ["On my wya", ""], "On my way", ""],
])("what is typed %s stands there with it", (_, held, typed, text) => {
  expect(withLateLetters(held, typed)).toBe(text);
});
