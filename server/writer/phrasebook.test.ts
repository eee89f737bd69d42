import { translate } from "./phrasebook";

test.each([
  ["Are you free tonight?", "french", "Tu es libre ce soir?"],
  ["Hey Kabir, call me tomorrow 😊", "spanish", "Hola Kabir, llámame mañana 😊"],
  ["See you tomorrow.", "german", "Bis morgen."],
  ["Kal milte hain", "english", "See you tomorrow."],
  ["¿Dónde estás?", "english", "Where are you?"],
  // Half of a sentence in another language is worse than none.
  ["There is no coffee today.", "french", "There is no coffee today."],
  ["Hey, can you send the file?", "hindi", "Hey, can you send the file?"],
  ["See you tomorrow.", "keep", "See you tomorrow."],
])("%j in %s is %j", (text, language, translation) => {
  expect(translate(text, language)).toBe(translation);
});
