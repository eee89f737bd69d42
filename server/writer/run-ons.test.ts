import { clean } from "./polish";

test.each([
  [
    "Are you free tonight I can't make it tomorrow?",
    "Are you free tonight? I can't make it tomorrow.",
  ],
  [
    "i am going to the store do you need anything",
    "I am going to the store. Do you need anything?",
  ],
  ["hello how are you i am fine", "Hello, how are you? I am fine."],
  ["can you send me the file its urgent", "Can you send me the file? It's urgent."],
  ["we are at the gate where are you", "We are at the gate. Where are you?"],
  ["lets meet at 6 dont be late", "Let's meet at 6. Don't be late."],
  ["i cant make it tommorow lets meet friday", "I can't make it tomorrow. Let's meet Friday."],
  ["did you eat i made biryani are you coming", "Did you eat? I made biryani. Are you coming?"],
])("%j is kept apart as %j", (draft, text) => {
  expect(clean(draft)).toBe(text);
});

const ONE_SENTENCE = `
I told you yesterday I can't come.
The movie we saw yesterday I loved.
Whatever you do today I will support you.
If you come home I will cook.
Maybe tomorrow I can sleep.
Is it you I am talking to?
You are so late I have to go.
Do you know what time it is?
She is home now I guess.
Do you like the dress I bought?
They said that since you are here let's eat.`;

test("what may be one sentence stays one", () => {
  const texts = ONE_SENTENCE.trim().split("\n");
  expect(texts.map(clean)).toEqual(texts);
});
