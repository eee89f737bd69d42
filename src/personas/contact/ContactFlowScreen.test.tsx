import Clipboard from "@react-native-clipboard/clipboard";
import { fireEvent, render, screen, userEvent } from "@testing-library/react-native";
import { LONGEST_LAG_MS } from "../../services/http/just-told";
import { deleteContactPersona, patchContactPersona } from "../../services/persona/persona-client";
import { startServer } from "../../services/testing";
import { type ContactThread, fetchThreads } from "../../services/writing/threads-client";
import { button, pass, press, pressBack, pull } from "../../ui/testing";
import { ContactFlowScreen } from "./ContactFlowScreen";

const NOTES = "Never let her win a pun. Amma's surprise stays a surprise.";
const DIYA = "/api/v1/persona/threads/diya";
const FULL = { status: 500, body: { detail: "we are full" } };

/** Opens the first of the captured chats, which is with Diya. */
async function openDiya(plan?: (controls: ReturnType<typeof startServer>["controls"]) => void) {
  const { session, signIn, controls } = startServer();
  const [thread] = (await fetchThreads(session)).items;
  plan?.(controls);
  const callbacks = { onBack: jest.fn(), onThreadUpdated: jest.fn(), onDeleted: jest.fn() };
  const flow = (shown: ContactThread, snapshotJson = "") => (
    <ContactFlowScreen {...session} {...callbacks} thread={shown} snapshotJson={snapshotJson} />
  );
  const { rerender, unmount } = render(flow(thread));
  await pass();
  const sent = (method: string) =>
    controls
      .requests()
      .filter((call) => call.path === DIYA && call.method === method)
      .map(({ body }) => body);
  return {
    ...callbacks,
    session,
    otherPhone: signIn("asha@kiru.example"),
    controls,
    thread,
    sent,
    async reopen() {
      unmount();
      render(flow(thread));
      await pass();
    },
    change: (...to: Parameters<typeof flow>) => rerender(flow(...to)),
  };
}

const openPersonality = () => press(/^Open .+ personality$/);
const notes = () => screen.getByLabelText("About this person");
const type = (text: string) => fireEvent.changeText(notes(), text);

test("a line of the last captured chat is copied, and the page says so for a moment", async () => {
  const { change, thread } = await openDiya();
  change(thread, JSON.stringify({ contact_name: "diya", suggestions: [" mango it is "] }));
  expect(screen.getByText("“mango it is”")).toBeOnTheScreen();
  await press("Copy line");
  expect(Clipboard.setString).toHaveBeenLastCalledWith("mango it is");

  const toast = () => screen.queryByText("Line saved to clipboard");
  await pass(1000);
  await press("Copy still up?");
  await pass(1700);
  expect(toast()).toBeOnTheScreen();
  await pass(500);
  expect(toast()).toBeNull();

  jest.mocked(Clipboard.setString).mockImplementationOnce(() => {
    throw new Error("no clipboard");
  });
  await press("Copy line");
  expect(toast()).toBeNull();
});

test("notes are saved as typed, and what is typed meanwhile stays", async () => {
  const { controls, onThreadUpdated, sent, thread, change } = await openDiya();
  await openPersonality();
  expect(notes()).toHaveProp("value", NOTES);
  type(` ${NOTES} `);
  expect(button("Save changes")).toBeDisabled();

  type("Loves mangoes");
  controls.answerNext({ path: DIYA, method: "PATCH", ...FULL });
  await press("Save changes");
  expect(screen.getByRole("alert")).toHaveTextContent("we are full");
  expect(notes()).toHaveProp("value", "Loves mangoes");

  controls.answerNext({ path: DIYA, method: "PATCH", delayMs: 500 });
  await press("Save changes");
  type("Loves mangoes, hates coffee");
  await pass(500);
  expect(screen.queryByRole("alert")).toBeNull();
  expect(notes()).toHaveProp("value", "Loves mangoes, hates coffee");
  expect(onThreadUpdated).toHaveBeenCalledWith(thread);

  // The shell hands the thread back: nothing begins anew.
  const loads = sent("GET").length;
  change({ ...thread });
  await pass();
  expect(sent("GET")).toHaveLength(loads);
  await press("Save changes");
  expect(sent("PATCH").at(-1)).toEqual({ instructions: "Loves mangoes, hates coffee" });
  expect(button("Save changes")).toBeDisabled();
});

test("notes that couldn't be loaded can't be edited until they have come", async () => {
  const { sent } = await openDiya((server) => server.answerNext({ path: DIYA, times: 2, ...FULL }));
  expect(screen.getByText("we are full")).toBeOnTheScreen();
  await openPersonality();
  expect(screen.queryByLabelText("About this person")).toBeNull();
  await press("Try again");
  expect(screen.getByRole("alert")).toHaveTextContent("we are full");
  await press("Try again");
  expect(notes()).toHaveProp("value", NOTES);
  expect(screen.queryByRole("alert")).toBeNull();
  expect(sent("PATCH")).toEqual([]);
});

test("what is typed stays over a pull and over leaving, and joins what others have written", async () => {
  const { controls, session, sent, reopen } = await openDiya();
  await openPersonality();
  type(`${NOTES} Loves mangoes.`);
  await patchContactPersona(session, "diya", { instructions: `Old friend. ${NOTES}` });
  controls.answerNext({ path: DIYA, ...FULL });
  await pull();
  expect(screen.getByRole("alert")).toHaveTextContent("we are full");
  await pull();
  expect(notes()).toHaveProp("value", `${NOTES} Loves mangoes.`);

  controls.answerNext({ path: DIYA, method: "PATCH", delayMs: 900 });
  await press("Save changes");
  await reopen();
  await openPersonality();
  expect(notes()).toHaveProp("value", `${NOTES} Loves mangoes.`);
  await pass(900);
  expect(notes()).toHaveProp("value", `Old friend. ${NOTES} Loves mangoes.`);
  expect(button("Save changes")).toBeDisabled();
  expect(sent("PATCH")).toHaveLength(2);
});

test.each([
  ["the page's", () => press("Back")],
  ["the phone's", pressBack],
])("notes that were emptied by mistake are there again after %s back button", async (_, goBack) => {
  const { reopen } = await openDiya();
  await openPersonality();
  type("");
  await goBack();
  await reopen();
  await openPersonality();
  expect(notes()).toHaveProp("value", NOTES);
  expect(button("Save changes")).toBeDisabled();
});

test("a half-typed name goes with Back, and one that couldn't be saved stays", async () => {
  const { controls } = await openDiya();
  await openPersonality();
  const field = () => screen.queryByLabelText("Personality name");
  const comeBack = async () => {
    await press("Back");
    await openPersonality();
  };
  await press("Edit persona");
  fireEvent.changeText(field(), "Did");
  await comeBack();
  expect(field()).toBeNull();

  await press("Edit persona");
  fireEvent.changeText(field(), "Didi");
  controls.answerNext({ path: DIYA, method: "PATCH", ...FULL });
  await press("Save personality name");
  await comeBack();
  expect(field()).toHaveProp("value", "Didi");
});

test("a person who is still loading after a pull isn't called missing", async () => {
  const { controls } = await openDiya((server) => server.answerNext({ path: DIYA, ...FULL }));
  await openPersonality();
  controls.answerNext({ path: DIYA, delayMs: 900 });
  await pull();
  // Why they didn't come stands until they have.
  expect(screen.getByRole("alert")).toHaveTextContent("we are full");
  await pass(900);
  expect(screen.queryByRole("alert")).toBeNull();
  expect(notes()).toHaveProp("value", NOTES);
});

test("a person who has no persona yet can be given notes, and a name before them", async () => {
  const { sent } = await openDiya((server) =>
    server.answerNext({ path: DIYA, method: "GET", status: 404, times: 20 }),
  );
  await openPersonality();
  type("Loves mangoes");
  await press("Edit persona");
  fireEvent.changeText(screen.getByLabelText("Personality name"), "Didi");
  await press("Save personality name");
  expect(notes()).toHaveProp("value", "Loves mangoes");
  await press("Save changes");
  await pass(6000);
  // The server turned out to hold some, as it answered to the name.
  const instructions = `${NOTES}\nLoves mangoes`;
  expect(sent("PATCH")).toEqual([{ contact_name: "Didi" }, { instructions }]);
});

test("an answer that was asked for before a save doesn't undo it", async () => {
  const { controls } = await openDiya();
  await openPersonality();
  const before = { instructions: NOTES, contact_name: "Diya" };
  controls.answerNext({ path: DIYA, method: "GET", status: 200, body: before, delayMs: 900 });
  await pull();
  type("Loves mangoes");
  await press("Save changes");
  await pass(900);
  expect(notes()).toHaveProp("value", "Loves mangoes");
  expect(button("Save changes")).toBeDisabled();
});

test("a new name reaches the shell; a blank one and the same one aren't sent", async () => {
  const { controls, onThreadUpdated, sent, thread } = await openDiya();
  await openPersonality();
  const rename = async (to: string) => {
    fireEvent.changeText(screen.getByLabelText("Personality name"), to);
    await press("Save personality name");
  };
  await press("Edit persona");
  await rename("  ");
  expect(screen.getByRole("alert")).toHaveTextContent("Write a name");
  await rename(" Diya ");
  expect(screen.queryByLabelText("Personality name")).toBeNull();
  expect(sent("PATCH")).toEqual([]);

  await press("Edit persona");
  controls.answerNext({ path: DIYA, method: "PATCH", status: 200, body: null });
  await rename("Didi");
  expect(screen.getByRole("alert")).toHaveTextContent("Could not rename. Try again.");
  await rename("diya   the  Great");
  const contact_name = "diya the Great";
  expect(screen.getByRole("heading", { name: contact_name })).toBeOnTheScreen();
  expect(screen.getByText("— diya")).toBeOnTheScreen();
  expect(onThreadUpdated).toHaveBeenCalledWith({ ...thread, contact_name, title: contact_name });
});

test("a new name stays while reads are behind", async () => {
  const { controls } = await openDiya();
  await openPersonality();
  controls.behave({ lagMs: 3000 });
  await press("Edit persona");
  fireEvent.changeText(screen.getByLabelText("Personality name"), "Didi");
  await press("Save personality name");
  for (let left = LONGEST_LAG_MS + 1000; left > 0; left -= 1000) {
    expect(screen.getByRole("heading", { name: "Didi" })).toBeOnTheScreen();
    await pass(1000);
  }
});

test("a half-typed name waits while a notice leads elsewhere, and goes with Back", async () => {
  const { reopen } = await openDiya();
  const field = () => screen.queryByLabelText("Personality name");
  await openPersonality();
  await press("Edit persona");
  fireEvent.changeText(screen.getByLabelText("Personality name"), "Did");
  await reopen();
  await openPersonality();
  expect(field()).toHaveProp("value", "Did");
  await press("Back");
  await openPersonality();
  expect(field()).toBeNull();
});

test("notes and a name that are saved at once both stay", async () => {
  const { controls } = await openDiya();
  await openPersonality();
  type("Loves mangoes");
  controls.answerNext({ path: DIYA, method: "PATCH", delayMs: 500 });
  await press("Save changes");
  await press("Edit persona");
  fireEvent.changeText(screen.getByLabelText("Personality name"), "Didi");
  await press("Save personality name");
  await pass(500);
  expect(screen.getByRole("heading", { name: "Didi" })).toBeOnTheScreen();
  expect(notes()).toHaveProp("value", "Loves mangoes");
  expect(button("Save changes")).toBeDisabled();
});

test("a person is deleted once the user is sure and the server has done it", async () => {
  const { controls, onDeleted, onBack, sent } = await openDiya();
  await openPersonality();
  await press("Delete personality");
  // The second of two quick taps.
  await userEvent.press(button("Delete personality"));
  expect(sent("DELETE")).toEqual([]);
  await press("Keep this personality");
  await press("Delete personality");
  controls.answerNext({ path: DIYA, method: "DELETE", ...FULL });
  await press("Delete personality");
  expect(screen.getByRole("alert")).toHaveTextContent("we are full");
  expect(onDeleted).not.toHaveBeenCalled();
  await press("Delete personality");
  expect(onDeleted).toHaveBeenCalledTimes(1);
  expect(sent("DELETE")).toHaveLength(2);

  await pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("no notes go with a person that another phone has written since", async () => {
  const { otherPhone, onDeleted } = await openDiya();
  await openPersonality();
  await press("Delete personality");
  await patchContactPersona(otherPhone, "diya", { instructions: "Allergic to nuts" });
  await press("Delete personality");
  await pass(LONGEST_LAG_MS);
  expect(screen.getByRole("alert")).toHaveTextContent(/^There are new notes/);
  expect(notes()).toHaveProp("value", "Allergic to nuts");
  expect(onDeleted).not.toHaveBeenCalled();
  await press("Delete personality");
  expect(onDeleted).toHaveBeenCalledTimes(1);
});

test("a person whose deletion was done and not answered is gone", async () => {
  const { controls, onDeleted } = await openDiya();
  await openPersonality();
  await press("Delete personality");
  controls.answerNext({ path: DIYA, method: "DELETE", acts: true, ...FULL });
  await press("Delete personality");
  expect(onDeleted).toHaveBeenCalledTimes(1);
});

test("a person without a persona isn't gone because their deletion has failed", async () => {
  const { controls, onDeleted } = await openDiya((server) =>
    server.answerNext({ path: DIYA, method: "GET", status: 404, times: 9 }),
  );
  await openPersonality();
  await press("Delete personality");
  controls.answerNext({ path: DIYA, method: "DELETE", ...FULL });
  await press("Delete personality");
  expect(screen.getByRole("alert")).toHaveTextContent("we are full");
  expect(onDeleted).not.toHaveBeenCalled();
});

test("an empty name goes with Back, and what was said of it", async () => {
  await openDiya();
  await openPersonality();
  await press("Edit persona");
  fireEvent.changeText(screen.getByLabelText("Personality name"), " ");
  await press("Save personality name");
  expect(screen.getByRole("alert")).toHaveTextContent("Write a name");
  await press("Back");
  expect(screen.queryByRole("alert")).toBeNull();
  await openPersonality();
  expect(screen.queryByLabelText("Personality name")).toBeNull();
});

test("a person who was deleted on another phone is no longer here", async () => {
  const { otherPhone, reopen } = await openDiya();
  await deleteContactPersona(otherPhone, "diya");
  await reopen();
  expect(screen.getByRole("alert")).toHaveTextContent("This person is no longer here.");
});

test("nothing of one person shows for the next", async () => {
  const { change, thread } = await openDiya();
  await openPersonality();
  type("Loves mangoes");
  change({ ...thread, id: "kabir-2", contact_name: "Kabir" });
  await pass();
  await openPersonality();
  expect(notes()).toHaveProp("value", "");
});
