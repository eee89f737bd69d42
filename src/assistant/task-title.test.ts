import { taskTitle } from "./task-title";

const said = (role: string, body: string, draft = "") => ({ role, body, draft });
const long = "🌧".repeat(90);

test.each([
  ["its listed title", " Rain ", [said("user", "Will it rain?")], "Rain"],
  ["the first question", " ", [said("assistant", "Hi"), said("user", " Will it? ")], "Will it?"],
  ["no more than a line of it", "", [said("user", long)], "🌧".repeat(80)],
  ["a word, without a question", "", [said("assistant", "", "Dear Diya")], "Task"],
  ["nothing, when it is empty", "Rain", [said("assistant", "")], ""],
])("a task that is left is called by %s", (_, title, messages, called) => {
  expect(taskTitle("t", [{ id: "t", title }], messages)).toBe(called);
});
