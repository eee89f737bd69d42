/*
 * Renders the hub from plain props, without a server, and checks filtering, picking and what is
 * said when there is nothing to show. Rerendering with changed props stands for a library that
 * changes while the page is open.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { readFind } from "../../services/finds/find";
import { button, pass, press } from "../../ui/testing";
import { Text } from "../../ui/text";
import { CuratorixHub } from "./CuratorixHub";

const shelf = (category: string, count: number, fresh = 0) => ({ category, count, fresh });
/**
 * One shelf is really called "All", to prove that it isn't confused with the choice of everything;
 * another is empty and must be listed all the same.
 */
const SHELVES = [shelf("Places", 7, 3), shelf("All", 1, 1), shelf("art", 0)];
const DONE = <Text>Done</Text>;

/**
 * Hands back the props along with rerender, so that a test can change a few of them and keep the
 * same mocks.
 */
async function showHub(changes: Partial<ComponentProps<typeof CuratorixHub>> = {}) {
  const hub = {
    pickActive: false,
    savedCount: 8,
    foldersCount: 3,
    busy: false,
    error: "",
    onPullRefresh: jest.fn(async () => {}),
    onBack: jest.fn(),
    onOpenSearch: jest.fn(),
    onShareLink: jest.fn(),
    recent: [readFind({ id: "f1", title: "Rain" })],
    shelves: SHELVES,
    findImage: () => "",
    findTitle: ({ title }: { title: string }) => title,
    onOpenFind: jest.fn(),
    onOpenShelf: jest.fn(),
    onLongPressShelf: jest.fn(),
    selectedIds: [],
    importDock: DONE,
    ...changes,
  };
  const { rerender } = render(<CuratorixHub {...hub} />);
  await pass();
  return { hub, rerender };
}
/**
 * Reads the folder cards in their order. The chips don't match, since their labels, such as "All
 * (8)", don't end in a number of saves.
 */
const folders = () =>
  screen
    .queryAllByRole("button", { name: /, \d+ saves?$/ })
    .map(({ props }) => props.accessibilityLabel);

test("a filter leaves one shelf, whatever it is called, and no longer than it is there", async () => {
  const { hub, rerender } = await showHub();
  expect(folders()).toEqual(["Places, 7 saves", "All, 1 save", "art, 0 saves"]);
  expect(screen.getByText("7 saves • 3 new")).toBeOnTheScreen();
  // This is the chip of the shelf by that name; the one for everything carries the number of saves
  // in brackets.
  await press("✦ All");
  expect(folders()).toEqual(["All, 1 save"]);
  expect(button("✦ All")).toBeSelected();
  // The heading counts all folders, also while the filter shows one.
  expect(screen.getByText("3 folders")).toBeOnTheScreen();

  // The chosen shelf is gone now. Were the choice kept as it is, the page would be empty with no
  // chip selected.
  rerender(<CuratorixHub {...hub} shelves={[SHELVES[0]]} foldersCount={1} />);
  expect(folders()).toEqual(["Places, 7 saves"]);
  expect(screen.getByText("1 folder")).toBeOnTheScreen();
  expect(button("All (8)")).toBeSelected();
  await press("List view");
  await press("Places, 7 saves");
  expect(hub.onOpenShelf).toHaveBeenCalledWith("Places");
});

test("a long press opens a shelf's menu, unless finds are being picked", async () => {
  const { hub, rerender } = await showHub();
  fireEvent(button("Places, 7 saves"), "longPress");
  expect(hub.onLongPressShelf).toHaveBeenCalledWith("Places");
  expect(screen.queryByText("Done")).toBeNull();

  rerender(<CuratorixHub {...hub} pickActive selectedIds={["f1"]} />);
  // While picking, a card gets no long press, and so it must not offer one to a screen reader
  // either.
  expect(button("Places, 7 saves").props.accessibilityHint).toBeUndefined();
  expect(button("Rain")).toBeSelected();
  expect(screen.getByText("Done")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Share a link" })).toBeNull();
});

const EMPTY = { shelves: [], recent: [], foldersCount: 0, savedCount: 0 };

test.each([
  ["an empty library", {}, "Share a link to kiru chat."],
  ["nothing to pick", { pickActive: true }, "Save something first, then import it here."],
])("%s says what to do", async (_, changes, words) => {
  await showHub({ ...EMPTY, ...changes });
  expect(screen.getByText("Nothing saved yet")).toBeOnTheScreen();
  expect(screen.getByText(words)).toBeOnTheScreen();
});

test("a library that is on its way or didn't come isn't said to be empty", async () => {
  const { hub, rerender } = await showHub({ ...EMPTY, busy: true });
  expect(screen.getByLabelText("Loading finds")).toBeOnTheScreen();
  // Neither "All (0)" nor "0 folders" may show, since the numbers aren't known yet.
  expect(screen.queryByText(/0/)).toBeNull();
  rerender(<CuratorixHub {...hub} busy={false} error="Could not load finds" />);
  // After a failure the same holds, and the library must not be called empty.
  expect(screen.queryByText(/0|Nothing saved yet/)).toBeNull();
  await press("Try again");
  expect(hub.onPullRefresh).toHaveBeenCalledTimes(1);
});
