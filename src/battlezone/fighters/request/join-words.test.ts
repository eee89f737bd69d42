import { joinWords } from "./join-words";

test.each([
  [[], ""],
  [["squats"], "squats"],
  [["squats", "lunges"], "squats and lunges"],
  [["squats", "lunges", "push ups"], "squats, lunges, and push ups"],
])("%j are joined to %j", (words, text) => expect(joinWords(words)).toBe(text));
