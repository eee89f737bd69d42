import { fireEvent, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { createFind, deleteFind, listFinds } from "../services/finds/finds-client";
import {
  createFriendShare,
  declineFriendShare,
  listFriendShares,
} from "../services/finds/friend-shares-client";
import { forgetAnswers, markLibraryChanged } from "../services/server-data/changes";
import { holdCalls, loseAnswer, startServer } from "../services/testing";
import { OnScreen } from "../ui/on-screen";
import { button, pass, press, pressBack, tap } from "../ui/testing";
import { CuratorixScreen } from "./CuratorixScreen";

const FINDS = "/api/v1/finds";
const SHARES = "/api/v1/finds/friend-shares";

beforeEach(forgetAnswers);

async function open(props: Partial<ComponentProps<typeof CuratorixScreen>> = {}) {
  const { session, signIn, controls } = startServer();
  const ways = { onBack: jest.fn(), onChrome: jest.fn(), onCreateRoomFromTag: jest.fn() };
  render(<CuratorixScreen {...session} {...ways} {...props} />);
  await pass();
  return { session, signIn, controls, ...ways };
}

const shows = (name: string) => screen.queryByRole("heading", { name }) !== null;
const openShelf = (name: string) => press(new RegExp(`^${name}, `));
const long = async (name: string | RegExp) => {
  fireEvent(button(name), "longPress");
  await pass(500);
};

test("finds are chosen on several pages, and handed over in the order of the choice", async () => {
  const onDone = jest.fn();
  const { onBack } = await open({ pick: { onDone } });
  await openShelf("The fern book");
  await press("Select all");
  const { length } = screen.getAllByRole("button", { selected: true });
  await pressBack();
  await openShelf("Amma's sixtieth");
  await press(/^Guests so far/);
  await press("Done");

  const [picked] = onDone.mock.calls[0];
  expect(picked).toHaveLength(length + 1);
  expect(picked[0].category).toBe("The fern book");
  expect(picked.at(-1).text).toMatch(/^Guests so far/);
  await pressBack();
  await pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("a shelf that is searched opens in place of the search", async () => {
  await open();
  await press(/^Collections/);
  await press("Search and find");
  await press("Search");
  fireEvent.changeText(screen.getByLabelText("Who or what"), "fern");
  await pass(400);
  await press("The fern book");
  expect(shows("The fern book")).toBe(true);
  await pressBack();
  expect(shows("Curatorix")).toBe(true);
});

test("a new save shows wherever the library is open, and is read before the user's eyes", async () => {
  const { session } = await open();
  await press(/^Collections/);
  await createFind(session, { url: "https://www.instagram.com/reel/rooftop-film-night/" });
  markLibraryChanged(session.deviceKey);
  await pass();
  await openShelf("Other");
  expect(screen.getAllByText(/Reading/).length).toBeGreaterThan(0);
  for (let polls = 0; polls < 4; polls += 1) await pass(2500);
  expect(screen.queryByText(/Reading/)).toBeNull();
});

test("a slow shelf never shows under the name of the next", async () => {
  const { controls } = await open({ pick: { onDone: jest.fn() } });
  controls.answerNext({ path: `${FINDS}?category=The+fern+book`, delayMs: 1000 });
  await openShelf("The fern book");
  expect(screen.getByRole("progressbar", { name: "Loading shelf" })).toBeOnTheScreen();
  await pressBack();
  await openShelf("Amma's sixtieth");
  await pass(1000);
  expect(shows("Amma's sixtieth")).toBe(true);
  expect(button(/^Guests so far/)).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: /^The window on page 28/ })).toBeNull();
});

const WAYS_TO_MOVE: [string, () => Promise<void>][] = [
  ["its shelf", () => long(/^Guests so far/)],
  ["its own page", () => press(/^Guests so far/).then(() => press("Move"))],
];

test.each(WAYS_TO_MOVE)(
  "a find that is moved from %s leaves the shelf for the new one",
  async (_, openSheet) => {
    await open();
    await press(/^Collections/);
    await openShelf("Amma's sixtieth");
    await openSheet();
    await press("Move to another collection");
    await pass(500);
    fireEvent.changeText(screen.getByLabelText("New collection name"), "recipes");
    await press("Move here");
    expect(shows("Recipes")).toBe(true);
    expect(button(/^Guests so far/)).toBeOnTheScreen();
    await pressBack();
    expect(shows("Curatorix")).toBe(true);
    await openShelf("Amma's sixtieth");
    expect(screen.queryByRole("button", { name: /^Guests so far/ })).toBeNull();
  },
);

test.each(WAYS_TO_MOVE)(
  "a move from %s opens the shelf that was chosen, whatever the answer tells",
  async (_, openSheet) => {
    const { session, controls } = await open();
    await press(/^Collections/);
    await openShelf("Amma's sixtieth");
    await openSheet();
    await press("Move to another collection");
    await pass(500);
    const [{ id, title }] = (await listFinds(session, { q: "Guests so far" })).items;
    controls.answerNext({ path: `${FINDS}/${id}/move`, body: { id, title } });
    await press("Use Recipes");
    expect(shows("Recipes")).toBe(true);
  },
);

test("what a friend sends meanwhile shows on the way from the door to the hub", async () => {
  const { signIn } = await open();
  const offered = () => screen.queryAllByRole("button", { name: /^Keep / }).length;
  const before = offered();
  await createFriendShare(signIn("zoya@kiru.example"), { user_id: "asha", shelf_name: "Recipes" });
  await press(/^Collections/);
  expect(offered()).toBe(before + 1);
});

test("what a friend sent is kept once, and the next share is safe from the second tap", async () => {
  const { controls } = await open();
  const keeps = () =>
    controls.requests().filter(({ path }) => path.startsWith(SHARES) && path.endsWith("/keep"));
  await press(/^View\. Open shelf Places/);
  expect(shows("Places")).toBe(true);
  await pressBack();

  const [first, second] = screen.getAllByRole("button", { name: /^Keep / });
  tap(first, 100);
  tap(second, 100);
  await pass();
  tap(screen.getByRole("button", { name: /^Keep / }), 100);
  await pass();
  expect(keeps()).toHaveLength(1);
  expect(screen.getAllByRole("button", { name: /^Keep / })).toHaveLength(1);
});

test("a share that was kept without an answer is no failure", async () => {
  await open();
  const [first, second] = screen.getAllByRole("button", { name: /^Keep / });
  loseAnswer("POST", "/keep");
  tap(first);
  await pass();
  expect(screen.queryByRole("alert")).toBeNull();
  expect(screen.getAllByRole("button", { name: /^Keep / })).toEqual([second]);
});

test("a share that is gone meanwhile leaves the list when it can't be kept", async () => {
  const { session } = await open();
  const [{ id }] = await listFriendShares(session);
  await declineFriendShare(session, id);
  const [first, second] = screen.getAllByRole("button", { name: /^Keep / });
  tap(first);
  await pass();
  expect(screen.getByRole("alert")).toHaveTextContent("This share is no longer here.");
  expect(screen.getAllByRole("button", { name: /^Keep / })).toEqual([second]);

  // Whoever goes on has read it.
  await press(/^Collections/);
  await pressBack();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a save that another phone has deleted says so, and leaves the lists that named it", async () => {
  const { signIn } = await open();
  const otherPhone = signIn("asha@kiru.example");
  await press(/^Collections/);
  await openShelf("Amma's sixtieth");
  await press(/^Guests so far/);
  const [{ id }] = (await listFinds(otherPhone, { q: "Guests so far" })).items;
  await deleteFind(otherPhone, id);
  await press("Re-analyze");
  await pass(1000);
  expect(screen.getByText(/^This save is no longer/)).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Re-analyze" })).toBeNull();
  await pressBack();
  await pass(1000);
  expect(screen.queryByRole("button", { name: /^Guests so far/ })).toBeNull();
});

test("the second tap of a double tap on a find doesn't delete it", async () => {
  const { controls } = await open();
  await press(/^Collections/);
  await openShelf("Amma's sixtieth");
  await press(/^Guests so far/);
  tap(button("Archive or discard find"));
  await pass();
  expect(controls.requests().filter(({ method }) => method === "DELETE")).toEqual([]);
  expect(button("Archive or discard find")).toBeOnTheScreen();
});

test("a screen that began on a find ends with it, and has no place bar", async () => {
  const { onBack, onChrome } = await open({ startFindId: "f-monsoon-reel" });
  expect(onChrome).toHaveBeenLastCalledWith(false);
  await pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("the first page doesn't call a library empty that is still on its way", async () => {
  const { session } = startServer();
  const answer = holdCalls("GET", FINDS);
  render(<CuratorixScreen {...session} onBack={jest.fn()} />);
  await pass();
  expect(screen.getByRole("heading", { name: "Content" })).toBeOnTheScreen();
  expect(screen.queryByText("No collections yet.")).toBeNull();
  answer();
  await press(/^Places, \d+ saves$/);
});

test("an empty library says so through every reload, but not as it comes to show before the first save has", async () => {
  const { session } = startServer("new@kiru.example");
  const page = (isSeen: boolean) => (
    <OnScreen value={isSeen}>
      <CuratorixScreen {...session} onBack={jest.fn()} />
    </OnScreen>
  );
  const { rerender } = render(page(true));
  await pass();
  await press(/^Collections/);
  const answer = holdCalls("GET", FINDS);
  markLibraryChanged(session.deviceKey);
  await pass();
  expect(screen.getByText("Nothing saved yet")).toBeOnTheScreen();

  // Something shared from another app is saved on a page of its own.
  rerender(page(false));
  markLibraryChanged(session.deviceKey);
  rerender(page(true));
  expect(screen.getByRole("progressbar", { name: "Loading finds" })).toBeOnTheScreen();
  expect(screen.queryByText("Nothing saved yet")).toBeNull();
  answer();
  await pass();
  expect(screen.getByText("Nothing saved yet")).toBeOnTheScreen();
});
