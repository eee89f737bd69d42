/*
 * Runs orders through `messageFrom` and compares the whole message, including greeting, capitals
 * and closing mark.
 */
import { messageFrom } from "./orders";

// The rows cover different paths: a name is greeted, "my landlord" gets a bare "Hey", "if she is"
// turns into "are you", and a text without an addressee is only tidied.
test.each([
  ["tell Kabir I'm running late", "Hey Kabir, I'm running late."],
  ["tell diya that the cake is ordered", "Hey Diya, the cake is ordered."],
  ["ask Priya if she is free on Sunday", "Hey Priya, are you free on Sunday?"],
  ["ask Kabir whether he can drive", "Hey Kabir, can you drive?"],
  ["ask Mr. Iyer about the tap", "Hey Mr. Iyer, do you have a moment to talk about the tap?"],
  ["ask my landlord to mend the tap", "Hey, could you mend the tap?"],
  ["thank Leena for the notes", "Hey Leena, thank you for the notes!"],
  ["wish Amma a happy birthday", "Hey Amma, happy birthday!"],
  ["to Noor: I finished the book", "Hey Noor, I finished the book."],
  ["say sorry to Noor for being late", "Hey Noor, sorry for being late."],
  ["running late, start without me", "Running late, start without me."],
])("%s", (order, message) => {
  expect(messageFrom(order)).toBe(message);
});
