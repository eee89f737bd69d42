import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Dimensions } from "react-native";
import { keyboardHeight } from "../../platform/keyboard";
import { listFinds } from "../../services/finds/finds-client";
import { LONGEST_LAG_MS } from "../../services/http/just-told";
import { holdCalls, loseAnswer, startServer } from "../../services/testing";
import { button, pass, press, pressBack, tap } from "../../ui/testing";
import { renameShelf } from "../library/shelves-client";
import { MoveCloneSheet, type MoveCloneSheetProps } from "./MoveCloneSheet";

const ASHAS_FIND = "f-monsoon-reel";
const path = (action: string) => `/api/v1/finds/${ASHAS_FIND}/${action}`;

function openSheet(props: Partial<MoveCloneSheetProps> = {}) {
  const { session, controls } = startServer();
  const onClose = jest.fn();
  const onDone = jest.fn();
  const sheet = (changes: Partial<MoveCloneSheetProps> = {}) => (
    <MoveCloneSheet
      {...session}
      visible
      findId={ASHAS_FIND}
      currentShelf=" Other "
      shelves={[{ category: "The fern book" }, { category: "Other" }]}
      onClose={onClose}
      onDone={onDone}
      {...props}
      {...changes}
    />
  );
  const { rerender } = render(sheet());
  return {
    session,
    controls,
    onClose,
    onDone,
    change: (changes: Partial<MoveCloneSheetProps>) => rerender(sheet(changes)),
    sent: () =>
      controls
        .requests()
        .filter(({ method }) => method !== "GET")
        .map(({ method, path, body }) => [method, path, body]),
  };
}

const nameField = () => screen.getByLabelText("New collection name");
const cover = () => screen.UNSAFE_getAllByProps({ "aria-hidden": true })[0];

test("a find is cloned to a known shelf, or moved to a new one after a refusal", async () => {
  const { onDone, sent, change } = openSheet();
  expect(screen.getByText("Now in Other")).toBeOnTheScreen();
  await press("Clone to another collection");
  expect(screen.getByRole("heading", { name: "Clone to collection" })).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Use Other" })).toBeNull();
  await press("Use The fern book");
  expect(sent()).toEqual([["POST", path("clone"), { shelf: "The fern book" }]]);
  expect(onDone).toHaveBeenCalledWith(
    expect.objectContaining({ category: "The fern book" }),
    "clone",
    "The fern book",
  );

  change({ visible: false });
  change({ mode: "move" });
  expect(button("Move here")).toBeDisabled();
  fireEvent.changeText(nameField(), " other ");
  await press("Move here");
  expect(screen.getByRole("alert")).toHaveTextContent("This save is already on that collection.");
  expect(nameField()).toHaveDisplayValue(" other ");
  fireEvent.changeText(nameField(), "  Rainy \n days ");
  expect(screen.queryByRole("alert")).toBeNull();
  await press("Move here");
  expect(onDone).toHaveBeenLastCalledWith(
    expect.objectContaining({ id: ASHAS_FIND, category: "Rainy days" }),
    "move",
    "Rainy days",
  );
});

// Also one of those that everybody is offered.
test.each(["The fern book", "Recipes"])(
  "%s, renamed on another phone, isn't made again",
  async (shelf) => {
    const shelves = [{ category: shelf }, { category: "Other" }];
    const { session, onDone } = openSheet({ mode: "move", shelves });
    await renameShelf(session, shelf, "Ferns");
    await press(`Use ${shelf}`);
    await pass(LONGEST_LAG_MS);
    expect(screen.getByRole("alert")).toHaveTextContent("This shelf is no longer here.");
    expect(onDone).not.toHaveBeenCalled();
    const known = (await listFinds(session)).shelves.map(({ category }) => category);
    expect(known).not.toContain(shelf);
  },
);

test("back and the cover leave from either step, and the button steps back", async () => {
  const { onClose } = openSheet();
  await press("Move to another collection");
  await press("Back");
  expect(onClose).not.toHaveBeenCalled();
  await press("Move to another collection");
  await pressBack();
  expect(onClose).toHaveBeenCalledTimes(1);

  await pass(500);
  act(() => keyboardHeight.set(300));
  tap(cover());
  expect(onClose).toHaveBeenCalledTimes(1);
  act(() => keyboardHeight.set(0));
  tap(cover());
  expect(onClose).toHaveBeenCalledTimes(2);
});

test("the sheet stays while a find is moved, whatever is pressed", async () => {
  const { onClose, onDone, sent } = openSheet({ mode: "move" });
  const letGo = holdCalls("POST", path("move"));
  fireEvent.changeText(nameField(), "Rain");
  await press("Move here");
  expect(button("Saving")).toBeDisabled();
  expect(button("Close")).toBeDisabled();
  expect(button("Use Places")).toBeDisabled();
  await pressBack();
  tap(cover());
  fireEvent(nameField(), "submitEditing");
  expect(onClose).not.toHaveBeenCalled();

  letGo();
  await pass();
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(sent()).toHaveLength(1);
});

test.each([
  ["closed", { visible: false }],
  ["opened for another find", { findId: "f-another" }],
])("what ends late doesn't land in a sheet that was %s", async (_, changes) => {
  const { onDone, sent, change } = openSheet();
  const letGo = holdCalls("DELETE", ASHAS_FIND);
  await press("Delete this save");
  expect(button("Deleting")).toBeDisabled();
  change(changes);
  letGo();
  await pass();
  expect(sent()).toHaveLength(1);
  expect(onDone).not.toHaveBeenCalled();
  change({ visible: true });
  expect(button("Delete this save")).toBeEnabled();
});

test.each(["clone", "move"])("a %s whose answer was lost isn't done twice", async (action) => {
  const { onDone, sent } = openSheet();
  loseAnswer("POST", path(action));
  await press(action === "clone" ? "Clone to another collection" : "Move to another collection");
  await press("Use The fern book");
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(sent()).toHaveLength(1);
});

test("what was deleted without an answer is gone", async () => {
  const { onDone } = openSheet();
  loseAnswer("DELETE", ASHAS_FIND);
  await press("Delete this save");
  expect(onDone).toHaveBeenCalledWith(null, "delete", "Other");
});

test("a deletion that fails can be tried again", async () => {
  const { controls, onDone } = openSheet();
  const path = `/api/v1/finds/${ASHAS_FIND}`;
  controls.answerNext({ path, method: "DELETE", status: 200, text: "<p>Soon</p>" });
  await press("Delete this save");
  expect(screen.getByRole("alert")).toHaveTextContent("Could not delete");
  expect(onDone).not.toHaveBeenCalled();
  await press("Delete this save");
  expect(onDone).toHaveBeenCalledWith(null, "delete", "Other");
});

test("a low phone's keyboard leaves the field that it came for", () => {
  openSheet({ mode: "move" });
  const field = nameField();
  act(() => keyboardHeight.set(Dimensions.get("window").height - 300));
  expect(nameField()).toBe(field);
  act(() => keyboardHeight.set(0));
});
