import { fireEvent, render, renderHook, screen } from "@testing-library/react-native";
import { createFind, listFinds, moveFind, updateFindNote } from "../../services/finds/finds-client";
import { LONGEST_LAG_MS } from "../../services/http/just-told";
import { markLibraryChanged } from "../../services/server-data/changes";
import { holdCalls, keepServerInTime, loseAnswer, startServer } from "../../services/testing";
import { button, pass, press } from "../../ui/testing";
import { useLibrary } from "../use-library";
import { ShelfPage } from "./ShelfPage";
import { createShelf, renameShelf } from "./shelves-client";

const FINDS = "/api/v1/finds";

function openShelf(shelf: string) {
  const { session, signIn, controls } = startServer();
  const ways = { onBack: jest.fn(), onOpenFind: jest.fn(), onMoved: jest.fn() };
  const open = () =>
    render(<ShelfPage session={session} shelf={shelf} shelves={[]} {...ways} />) && pass();
  return { session, otherPhone: signIn("asha@kiru.example"), controls, open, ...ways };
}

const field = () => screen.getByLabelText("Paste a link or a note");

test("a shelf that can't be loaded says so, and never that it is empty", async () => {
  const { controls, open, onOpenFind } = openShelf("The fern book");
  controls.answerNext({ path: FINDS, status: 500, body: { detail: "We are full" } });
  await open();
  expect(screen.getByText("We are full")).toBeOnTheScreen();
  expect(screen.queryByText("Nothing in this shelf")).toBeNull();
  await press("Try again");
  await press(/^The window on page 28/);
  expect(onOpenFind).toHaveBeenCalledTimes(1);
});

test("what is typed on an empty shelf stays after a failure, and ends on that shelf", async () => {
  const { session, controls, open } = openShelf("Doors");
  await createShelf(session, "Doors");
  await open();
  await press("Add a save to this shelf");
  fireEvent.changeText(field(), " Paint it green ");
  controls.answerNext({ path: FINDS, method: "POST", status: 503, body: { detail: "Busy" } });
  await press("Save to this shelf");
  expect(screen.getByText("Busy")).toBeOnTheScreen();
  expect(field().props.value).toBe(" Paint it green ");

  await press("Save to this shelf");
  expect(screen.getByRole("button", { name: "Paint it green" })).toBeOnTheScreen();
  expect(screen.queryByText("Nothing in this shelf")).toBeNull();
});

test("what is put on an empty shelf stands there as soon as it is saved, whatever a late read says", async () => {
  const { session, controls, open } = openShelf("Doors");
  await createShelf(session, "Doors");
  await open();
  keepServerInTime(controls);
  controls.behave({ lagMs: 3000 });
  await press("Add a save to this shelf");
  fireEvent.changeText(field(), "Paint it green");
  await press("Save to this shelf");
  expect(screen.getByText("Saving")).toBeOnTheScreen();
  await pass(3500);
  for (const ms of [0, 500, 1000, 8000]) {
    await pass(ms);
    expect(screen.getByRole("button", { name: "Paint it green" })).toBeOnTheScreen();
  }
});

test("what is typed on an empty shelf stays when the shelf can't be loaded any more either", async () => {
  const { session, controls, open } = openShelf("Doors");
  await createShelf(session, "Doors");
  await open();
  await press("Add a save to this shelf");
  fireEvent.changeText(field(), "Paint it green");
  controls.answerNext({ path: FINDS, status: 503, body: { detail: "Busy" }, times: 9 });
  await press("Save to this shelf");
  expect(screen.getAllByText("Busy").length).toBeGreaterThan(0);
  expect(field().props.value).toBe("Paint it green");
});

test("a new save is made once, and on its shelf, when the answers are lost", async () => {
  const { session, controls, open } = openShelf("Doors");
  await createShelf(session, "Doors");
  await open();
  await press("Add a save to this shelf");
  fireEvent.changeText(field(), "Paint it green");
  loseAnswer("POST", FINDS);
  loseAnswer("POST", "/move");
  await press("Save to this shelf");
  expect(screen.getAllByRole("button", { name: "Paint it green" })).toHaveLength(1);
  const made = controls.requests().filter(({ method, path }) => method + path === `POST${FINDS}`);
  expect(made).toHaveLength(1);
});

test("a link is kept once with the words around it, also when the answer is lost", async () => {
  const { session, open } = openShelf("Doors");
  await createShelf(session, "Doors");
  await open();
  await press("Add a save to this shelf");
  fireEvent.changeText(field(), "https://youtu.be/green-door… so good, watch it with Amma");
  loseAnswer("POST", FINDS);
  await press("Save to this shelf");
  const { items } = await listFinds(session, { category: "Doors" });
  expect(items).toEqual([
    expect.objectContaining({
      url: "https://youtu.be/green-door",
      note: "so good, watch it with Amma",
    }),
  ]);
  expect(screen.queryByText("Nothing in this shelf")).toBeNull();
});

test("what is kept has left its field, also while it is still on its way to the shelf", async () => {
  const { session, open } = openShelf("Doors");
  await createShelf(session, "Doors");
  await open();
  await press("Add a save to this shelf");
  fireEvent.changeText(field(), "https://youtu.be/green-door so good");
  const letGo = holdCalls("POST", "/move");
  await press("Save to this shelf");
  expect(field().props.value).toBe("");
  letGo();
  await pass();
  expect(screen.queryByLabelText("Paste a link or a note")).toBeNull();
});

test.each(["while it was open", "before it was opened"])(
  "a shelf that was renamed elsewhere %s has gone, and isn't made again",
  async (when) => {
    const { session, open } = openShelf("The fern book");
    const library = renderHook(() => useLibrary(session)).result;
    await pass();
    if (when === "while it was open") await open();
    await renameShelf(session, "The fern book", "Ferns");
    if (when === "while it was open") markLibraryChanged(session.deviceKey);
    else await open();
    await pass();
    expect(screen.getByText("This shelf is no longer here.")).toBeOnTheScreen();
    expect(screen.queryByText("Nothing in this shelf")).toBeNull();
    await pass();
    expect(library.current.answer?.shelves.map(({ category }) => category)).toContain("Ferns");
  },
);

test("a shelf whose last save was deleted here takes a new one", async () => {
  const { session, open } = openShelf("Doors");
  const find = await createFind(session, { text: "Paint it green" });
  await moveFind(session, find.id, "Doors");
  await open();
  fireEvent(button("Paint it green"), "longPress");
  await pass(500);
  await press("Delete this save");
  await pass(500);
  expect(button("Add a save to this shelf")).toBeOnTheScreen();
});

test("no note goes with its save that another phone has written since", async () => {
  const { session, otherPhone, open } = openShelf("Doors");
  const { id } = await createFind(session, { text: "Paint it green" });
  await moveFind(session, id, "Doors");
  await open();
  await updateFindNote(otherPhone, id, "Or blue, like Amma's");
  fireEvent(button("Paint it green"), "longPress");
  await pass(500);
  await press("Delete this save");
  await pass(LONGEST_LAG_MS);
  expect(screen.getByRole("alert")).toHaveTextContent(/^This save has a new note/);
  await press("Delete this save");
  await pass();
  expect(button("Add a save to this shelf")).toBeOnTheScreen();
});

test("a save goes with its note where lists leave notes out", async () => {
  const { session, controls, open } = openShelf("The fern book");
  const { id } = await createFind(session, { text: "Page 30" });
  await moveFind(session, id, "The fern book");
  await updateFindNote(session, id, "Ask Diya");
  controls.behave({ leavesOut: true });
  await open();
  fireEvent(button("Page 30"), "longPress");
  await pass(500);
  await press("Delete this save");
  await pass(500);
  expect(screen.queryByRole("alert")).toBeNull();
  expect(screen.queryByRole("button", { name: "Page 30" })).toBeNull();
});
