/*
 * Checks the order in which an opener is looked for: captured chat, tone, goal, then the quiet
 * line.
 */
import { suggestionLine } from "./suggestion-line";

const DIYA = { id: "7", contact_name: "Diya", tone: "", goal: "" };
const QUIET = "this thread's gone quiet. tap in.";
const me = (text: string) => ({ role: "me", text });

// Suggestions win over messages, blank entries are passed over, and only "me" and "them" count as
// writers. The number 7 isn't the id "7", an empty name matches nobody, and suggestions that are
// no list spoil the whole chat.
test.each([
  [{ contact_name: "diya", suggestions: ["", { text: "" }, {}, " hey "] }, " hey "],
  [{ contact_name: "Diya", suggestions: [{ text: "you up?" }], messages: [me("no")] }, "you up?"],
  [
    {
      thread_id: "7",
      messages: [me("first"), me("last"), { role: "system", text: "x" }, { role: "them" }],
    },
    "last",
  ],
  [{ thread_id: 7, messages: [me("hi")] }, QUIET],
  [{ contact_name: "", messages: [me("hi")] }, QUIET],
  [{ contact_name: "Kabir", messages: [me("hi")] }, QUIET],
  [{ contact_name: "Diya", suggestions: "hi", messages: [me("hi")] }, QUIET],
  [null, QUIET],
])("with the chat %j it is %j", (chat, line) => {
  expect(suggestionLine(JSON.stringify(chat), DIYA)).toBe(line);
});

// Tone goes before goal, and "date" before "call" when a goal names both.
test.each([
  ["Sincerely PLAYFUL", "", "okay but that was actually cute"],
  ["sincere", "date", "i've been thinking about this"],
  ["", "a date, then a Call", "still thinking about that plan"],
  ["dry", "call", "would rather hear your voice than type this"],
])("without a chat, tone %j and goal %j give %j", (tone, goal, line) => {
  // Neither parses as JSON, so both must end in the same line.
  for (const unreadable of ["", "{"]) {
    expect(suggestionLine(unreadable, { ...DIYA, tone, goal })).toBe(line);
  }
});
