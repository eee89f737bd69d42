import { ownMessage } from "./own-message";

/** "A" is somebody else's; "me:A" is the user's own. */
const messages = (...said: string[]) =>
  said.map((text, place) => ({
    id: `${said.length - place}`,
    mine: text.startsWith("me:"),
    body: text.replace("me:", ""),
  }));

test.each([
  ["what came since", ["me:Yes", "No"], ["No"], "2"],
  ["not what others have said", ["Yes", "No"], ["No"], undefined],
  ["not what was there before", ["Ah", "me:Yes"], ["me:Yes"], undefined],
  ["also in a room that was empty", ["me:Yes"], [], "1"],
  ["not what was answered for itself", ["me:Yes", "Ah", "No", "So"], ["So"], undefined],
])("an own message is found: %s", (_, now, before, id) => {
  expect(ownMessage(messages(...now), messages(...before), "Yes", new Set(["4"]))?.id).toBe(id);
});

test("a find is known by its id", () => {
  const [post] = messages("me:");
  const shown = { ...post, save: { id: "find", title: "Yes" } };
  expect(ownMessage([shown], [], "find", new Set())).toBe(shown);
});
