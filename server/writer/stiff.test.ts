import { core, natural } from "./polish";

test.each([
  [
    "I would like to inform you that the meeting has been postponed.",
    "The meeting has been postponed.",
  ],
  [
    "Please be advised that I will not be able to attend the event.",
    "I can't make it to the event.",
  ],
  ["Thank you for your patience and understanding.", "Thanks for being so patient."],
  [
    "We regret to inform you that your order was not sent. We apologize for any inconvenience.",
    "Sorry, your order wasn't sent. Sorry for the trouble.",
  ],
  [
    "I’m unable to attend the party. I would appreciate it if you could tell Ravi.",
    "I can't make it to the party. Could you tell Ravi?",
  ],
  [
    "Hi John, I hope this message finds you well. Do not hesitate to call should you have any questions.",
    "Hi John, hope you're doing well. Feel free to call if you have any questions.",
  ],
  ["He is purchase manager.", "He's purchase manager."],
  ["Never say that you cannot.", "Never say that you can't."],
  ["Ich möchte Sie informieren, dass ich komme.", "Ich möchte Sie informieren, dass ich komme."],
])("humanized, %j is %j", (draft, text) => {
  expect(natural(draft)).toBe(text);
});

test("the shortest form leaves out what only announces", () => {
  expect(core("Dear Sir or Madam, I am writing to ask for a refund.")).toBe(
    "I'd like to ask for a refund.",
  );
});
