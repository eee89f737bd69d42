/*
 * Checks whole texts in several directions, with null wherever the phrasebook lacks a part.
 */
import { translate, WHAT_IT_KNOWS } from "./phrasebook";

// A name may stand between known phrases and is kept, but an unknown noun such as "Fahrrad" makes
// the whole text null.
test.each([
  ["Are you free tonight?", "french", "Tu es libre ce soir?"],
  ["Hey Kabir, call me tomorrow 😊", "spanish", "Hola Kabir, llámame mañana 😊"],
  ["See you tomorrow.", "german", "Bis morgen."],
  ["Kal milte hain", "english", "See you tomorrow."],
  ["¿Dónde estás?", "english", "Where are you?"],
  ["Hello, how are you?", "hindi", "नमस्ते, तुम कैसे हो?"],
  // Half of a sentence in another language is worse than none.
  ["There is no coffee today.", "french", null],
  ["Hey, can you send the file?", "hindi", null],
  ["Wo ist mein Fahrrad?", "english", null],
  ["Can you send the file?", "english", "Can you send the file?"],
  ["See you tomorrow.", "keep", "See you tomorrow."],
])("%j in %s is %j", (text, language, translation) => {
  expect(translate(text, language)).toBe(translation);
});

// Reads the examples out of the message itself, so a new one there is tested too. Tamil letters
// show that a translation came back.
test("it knows the examples that it gives", () => {
  const examples = WHAT_IT_KNOWS.match(/(?<=“)[^”]+/g) ?? [];
  expect(examples).toHaveLength(3);
  for (const example of examples) expect(translate(example, "tamil")).toMatch(/\p{Script=Tamil}/u);
});
