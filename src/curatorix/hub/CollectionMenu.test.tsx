/*
 * Drives the menu of one shelf through renaming, deleting and showing it to friends, against a
 * fake server that can fail, lag, hold calls back or lose its answers. The library hook runs
 * beside the menu on the same session, so the tests can see what a change does to the shelves
 * shown elsewhere. Most cases look at what was sent to the shelves path and at whether the menu
 * closed. Time is moved on by hand with pass, since several rules depend on it.
 */
import { fireEvent, render, renderHook, screen } from "@testing-library/react-native";
import { cloneFind, deleteFind, listAllFinds, moveFind } from "../../services/finds/finds-client";
import { LONGEST_LAG_MS } from "../../services/http/just-told";
import { holdCalls, keepServerInTime, startServer } from "../../services/testing";
import { button, pass, press, pressBack, tap } from "../../ui/testing";
import { renameShelf } from "../library/shelves-client";
import { useLibrary } from "../use-library";
import { CollectionMenu } from "./CollectionMenu";

const SHELVES = "/api/v1/finds/shelves";

/**
 * Waits half a second after rendering, so that a test starts with a menu that has settled. The
 * fake server has "The fern book" with three saves, while "Food" starts out empty.
 */
async function openMenu(shelf = "The fern book") {
  const { session, controls } = startServer();
  const onClose = jest.fn();
  const library = renderHook(() => useLibrary(session)).result;
  render(
    <CollectionMenu
      session={session}
      shelf={shelf}
      onClose={onClose}
      onShareWithFriend={jest.fn()}
    />,
  );
  await pass(500);
  // Matches the path exactly: reading the finds or setting the friend visibility isn't counted,
  // but a PATCH or DELETE of a shelf is.
  const sent = () =>
    controls
      .requests()
      .flatMap(({ method, path, body }) => (path === SHELVES ? [[method, body]] : []));
  return { session, library, controls, onClose, sent };
}

const writeName = (name: string) =>
  fireEvent.changeText(screen.getByLabelText("Collection name"), name);

test("a shelf gets a new name in which blanks count once, and never none", async () => {
  const { onClose, sent } = await openMenu();
  await press("Edit name");
  await pass(500);
  writeName("  ");
  await press("Save name");
  expect(screen.getByText("Write a name")).toBeOnTheScreen();
  writeName(" Ferns   and moss ");
  await press("Save name");
  // A single entry also proves that the blank name above was turned down before anything was sent.
  expect(sent()).toEqual([["PATCH", { name: "The fern book", new_name: "Ferns and moss" }]]);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("a double tap on Delete deletes nothing, and a failed deletion can be left", async () => {
  const { controls, onClose, sent } = await openMenu();
  // Stays queued through the double tap, which sends no DELETE, and answers the deliberate press
  // further down.
  controls.answerNext({ path: SHELVES, method: "DELETE", status: 503, body: { detail: "Busy" } });
  tap(button("Delete collection"));
  await pass();
  // The first tap has turned the menu to its delete step, where a button of the same name stands.
  // This tap lands on that one too early to count; half a second later a press does.
  tap(button("Delete collection"));
  await pass(500);
  expect(sent()).toEqual([]);

  await press("Delete collection");
  expect(screen.getByText("Busy")).toBeOnTheScreen();
  await press("Back");
  // Going back must clear the failure, or it would stand above steps it has nothing to do with.
  expect(screen.queryByText("Busy")).toBeNull();
  expect(button("Edit name")).toBeOnTheScreen();
  expect(onClose).not.toHaveBeenCalled();
});

test("no save goes with its shelf that the question didn't count, wherever it was put there", async () => {
  const { session, controls, onClose, sent } = await openMenu("Food");
  const [find] = await listAllFinds(session, { category: "The fern book" });
  await cloneFind(session, find.id, "Food");
  await press("Delete collection");
  await pass(500);
  expect(screen.getByText("Delete Food and the 1 save in it.")).toBeOnTheScreen();

  // Now two saves are on the shelf while the question still speaks of one. Confirming must ask
  // again with the new number instead of deleting.
  await cloneFind(session, find.id, "Food");
  tap(button("Delete collection"));
  await pass();
  // A second tap right after the first must not pass for a yes to the question that has just
  // changed.
  tap(button("Delete collection"));
  await pass();
  expect(screen.getByRole("alert")).toHaveTextContent("More has been saved here meanwhile.");
  expect(screen.getByText("Delete Food and the 2 saves in it.")).toBeOnTheScreen();
  expect(sent()).toEqual([]);

  // The contents are looked up again on confirming. When that fails, its reason is shown and no
  // DELETE is sent, because nobody knows then what would be lost.
  controls.answerNext({ path: "/api/v1/finds", status: 503, body: { detail: "Busy" } });
  await press("Delete collection");
  await pass();
  expect([screen.getByRole("alert").props.children, sent()]).toEqual(["Busy", []]);
  await press("Delete collection");
  await pass();
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(await listAllFinds(session, { category: "Food" })).toEqual([]);
});

test("a long shelf tells at once how many saves would go, and waits until it is known which", async () => {
  const { session, controls, sent } = await openMenu("Food");
  const [find, older] = await listAllFinds(session);
  for (let save = 0; save < 120; save += 1) await cloneFind(session, find.id, "Food");
  const path = "/api/v1/finds";
  // Two calls begin, and one for the rest follows.
  for (const delayMs of [0, 0]) controls.answerNext({ path, delayMs });
  // The last call fails after three seconds. Until then the number is known but not which saves it
  // stands for, so the question is complete and its button still disabled.
  controls.answerNext({ path, status: 503, delayMs: 3000 });
  await press("Delete collection");
  await pass(500);
  expect(screen.getByText("Delete Food and the 120 saves in it.")).toBeOnTheScreen();
  expect(button("Delete collection")).toBeDisabled();
  await pass(3000);
  expect(screen.getByRole("alert")).toHaveTextContent("Could not look at the collection");
  await press("Try again");
  await pass(500);

  // As many as before, and none of them new.
  const [gone] = await listAllFinds(session, { category: "Food" });
  // One save goes and another comes, so 120 - 1 + 1 is 120 again. Comparing numbers would let the
  // deletion through; the saves themselves have to be compared.
  await deleteFind(session, gone.id);
  await moveFind(session, older.id, "Food");
  await press("Delete collection");
  expect(screen.getByRole("alert")).toHaveTextContent("More has been saved here meanwhile.");
  expect(sent()).toEqual([]);
});

test("a shelf that was renamed elsewhere isn't there to delete", async () => {
  const { session, library } = await openMenu();
  // Goes straight to the client, so the menu still holds the old name when Delete is pressed.
  await renameShelf(session, "The fern book", "Ferns");
  await press("Delete collection");
  // A missing shelf could be a read that is behind, so the test waits out the longest lag before
  // it expects the verdict.
  await pass(LONGEST_LAG_MS);
  expect(screen.getByRole("alert")).toHaveTextContent("This shelf is no longer here.");
  expect(screen.queryByRole("button", { name: "Delete collection" })).toBeNull();
  expect(library.current.answer?.shelves.map(({ category }) => category)).toContain("Ferns");
});

// In the first case the number has to be found without the server's summary. In the second there
// is no number to be had, and the question leaves it out but can still be confirmed.
test.each([
  [
    "doesn't sum up its shelves",
    { leavesOut: true },
    "Delete The fern book and the 3 saves in it.",
  ],
  [
    "refuses to list what is on them",
    { refuses: [{ path: "/api/v1/finds", status: 403 }] },
    "Delete The fern book and the saves in it.",
  ],
])("a shelf can be deleted where the server %s", async (_, manners, question) => {
  const { controls, onClose, sent } = await openMenu();
  controls.behave(manners);
  await press("Delete collection");
  await pass(500);
  expect(screen.getByText(question)).toBeOnTheScreen();
  await press("Delete collection");
  await pass();
  expect([sent().length, onClose.mock.calls.length]).toEqual([1, 1]);
});

test("a deleted shelf is gone at once, however slow the library is", async () => {
  const { library } = await openMenu();
  const names = () => library.current.answer?.shelves.map(({ category }) => category);
  expect(names()).toContain("The fern book");
  // With these reads held back, no new list can arrive. The shelf can only leave the library
  // because the menu says so itself.
  holdCalls("GET", "/api/v1/finds");
  await press("Delete collection");
  await pass(500);
  await press("Delete collection");
  await pass();
  expect(names()).not.toContain("The fern book");
});

test("a shelf doesn't get its old name back from a server whose reads are behind", async () => {
  const { library, controls } = await openMenu();
  keepServerInTime(controls);
  // Reads now show the state of three seconds ago, so a reload soon after the renaming would bring
  // the old name back.
  controls.behave({ lagMs: 3000 });
  await press("Edit name");
  await pass(500);
  writeName("Ferns");
  await press("Save name");
  // The waits add up: the names are checked 0, 1, 3 and 8 seconds after saving, which covers the
  // time before, at and after the end of the lag.
  for (const ms of [0, 1000, 2000, 5000]) {
    await pass(ms);
    const names = library.current.answer?.shelves.map(({ category }) => category);
    expect([names?.includes("Ferns"), names?.includes("The fern book")]).toEqual([true, false]);
  }
});

test.each([
  ["deleted", "Delete collection", "Delete collection"],
  ["renamed", "Edit name", "Save name"],
])("a shelf that was %s closes its menu, though the answer is lost", async (_, turn, act) => {
  const { controls, onClose } = await openMenu();
  // The server carries the change out but replies with a 502. The menu must find out that it
  // worked instead of reporting a failure.
  const lost = { path: SHELVES, status: 502, acts: true };
  // Both methods are prepared, though each case uses one of them.
  for (const method of ["DELETE", "PATCH"]) controls.answerNext({ ...lost, method });
  await press(turn);
  await pass(500);
  if (act === "Save name") writeName("Ferns");
  await press(act);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("the menu stays while a change is on its way, and no longer", async () => {
  const { onClose } = await openMenu();
  const letGo = holdCalls("POST", `${SHELVES}/friend-visibility`);
  await press("Make shelf visible to friends");
  // The way out by the button and the one by the system's back gesture are both closed, as leaving
  // now would hide how the change ends.
  expect(button("Close")).toBeDisabled();
  await pressBack();
  expect(onClose).not.toHaveBeenCalled();
  letGo();
  await pass();
  expect(onClose).toHaveBeenCalledTimes(1);
});
