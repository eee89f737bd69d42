/*
 * Drives the whole search screen against a fake server and a fake speech recogniser, and checks
 * what the user sees and what the callbacks get. Most tests queue the server's answers, open the
 * screen, then type and let time pass. The order matters: an answer has to be queued before the
 * step that sends its request, and a typed text is sent only after a pause. The cases cover late
 * and failing answers, search across pages, pasted invites, closing, and voice.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { reduceMotion } from "../../platform/drawing/reduce-motion";
import { FakeRecogniser } from "../../platform/testing";
import { createRoomInvite } from "../../services/rooms/room-invites-client";
import { getRoom, listRooms, searchRooms } from "../../services/rooms/rooms-client";
import { forgetAnswers } from "../../services/server-data/changes";
import { startServer } from "../../services/testing";
import { OnScreen } from "../../ui/on-screen";
import { button, pass, press, pressBack, tap } from "../../ui/testing";
import { SearchScreen } from "./SearchScreen";

const THREADS = "/api/v1/threads";
/**
 * Beginning of the room paths. The tests add "/search" to tell a search by text from other
 * requests.
 */
const ROOMS = "/api/v1/finds/rooms";
/** From the last keystroke to the search. */
const PAUSE = 400;

// Both are shared by the whole file, so without this a remembered answer or the calm setting of
// one test would leak into the next.
beforeEach(() => {
  forgetAnswers();
  reduceMotion.set(false);
});

type Server = ReturnType<typeof startServer>;

/** One page of chats, and whether others follow. */
const chats = (names: string[], next: string | null = null) => ({
  path: THREADS,
  status: 200,
  body: {
    items: names.map((name) => ({ id: name, contact_name: name, app_package: "com.whatsapp" })),
    next_cursor: next,
  },
});

/**
 * Renders the screen for chats unless the props say otherwise. The props are spread last, so a
 * test can replace the source or a callback, but the returned mocks are still the default ones.
 */
async function open({ session }: Server, props: Partial<ComponentProps<typeof SearchScreen>> = {}) {
  const ways = { onBack: jest.fn(), onSelectThread: jest.fn(), onInviteRoom: jest.fn() };
  const { unmount } = render(<SearchScreen source="chats" {...session} {...ways} {...props} />);
  // Gives the answer to the opening request time to arrive, so a test starts with the idle panel
  // filled.
  await pass(300);
  return { ...ways, close: unmount };
}

/**
 * Compares the start of the path alone, so that requests for further pages, with their query
 * strings, count too.
 */
const asked = ({ controls }: Server, path: string) =>
  controls.requests().filter((request) => request.path.startsWith(path)).length;

const field = () => screen.getByLabelText("Who or what");
const type = (text: string) => fireEvent.changeText(field(), text);
const shows = (text: string) => screen.queryByText(text) !== null;

// The label tells the two views apart: "Asha. Suggest" is a row of the idle panel, and plain
// "Asha" is a search result. The old hits outlast both the pause and the 300 ms of the answer.
// After a miss there are no hits to keep, so the next text shows progress instead of repeating
// that nothing matches.
test("old hits stay until the answer, and what is missing isn't said before it", async () => {
  const server = startServer();
  server.controls.answerNext(chats(["Asha", "Bo"]));
  await open(server);
  expect(button("Asha. Suggest")).toBeOnTheScreen();

  await press("Search");
  // Chats are filtered on the phone, so the server sends both names again and it is the text "z"
  // that matches neither.
  server.controls.answerNext({ ...chats(["Asha", "Bo"]), delayMs: 300 });
  type("z");
  expect(button("Asha")).toBeOnTheScreen();
  expect(shows("Updating…")).toBe(true);
  await pass(PAUSE);
  expect(button("Asha")).toBeOnTheScreen();
  await pass(300);
  expect(shows("No chats match that name.")).toBe(true);

  type("zb");
  expect(shows("No chats match that name.")).toBe(false);
  expect(screen.getByRole("progressbar", { name: "Searching" })).toBeOnTheScreen();
});

// The text "bo" leaves one of the two chats. Once it is cleared, that one hit must not pass for
// the list of latest people while the full list is on its way, which "1 found" would give away.
test("who was found by a text isn't offered as one of the latest once it is cleared", async () => {
  const server = startServer();
  server.controls.answerNext(chats(["Asha", "Bo"]));
  await open(server);
  await press("Search");
  server.controls.answerNext(chats(["Asha", "Bo"]));
  type("bo");
  await pass(PAUSE);
  server.controls.answerNext({ ...chats(["Asha", "Bo"]), delayMs: 300 });
  await press("Clear search");
  await pass(PAUSE);
  expect(shows("1 found")).toBe(false);
  await pass(300);
  expect(shows("2 found")).toBe(true);
});

// The answer for "b" is sent for at 400 ms and due at 1300. The text "a" is sent for at 800 and
// answered at once. The last wait runs to 1700, well past the late answer, which must not replace
// the newer one. Bo doesn't match "a", so a button for Bo could come from the late answer alone.
test("an answer to an earlier text comes too late", async () => {
  const server = startServer();
  server.controls.answerNext(chats([]));
  await open(server);
  await press("Search");
  server.controls.answerNext({ ...chats(["Bo"]), delayMs: 900 });
  type("b");
  await pass(PAUSE);
  server.controls.answerNext(chats(["Asha", "Bo"]));
  type("a");
  await pass(PAUSE);
  await pass(900);
  expect(button("Asha")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Bo" })).toBeNull();
});

// The opening takes the first queued answer. The search for "zoe" then walks through three pages
// without a match and fails on the fourth.
test("who stands on the last page is found, also when that page fails at first", async () => {
  const server = startServer();
  const answers = [chats(["Bo"], "c1"), chats(["Cy"], "c2"), chats(["Dee"], "c3")];
  for (const answer of [chats(["Bo"], "c1"), ...answers]) server.controls.answerNext(answer);
  server.controls.answerNext({ path: THREADS, status: 500, body: { detail: "we are full" } });
  const { onSelectThread } = await open(server);
  await press("Search");
  type("zoe");
  await pass(PAUSE);
  expect(shows("we are full")).toBe(true);
  expect(shows("No match")).toBe(false);
  server.controls.answerNext(chats(["Zoe"]));
  // Nothing is pressed in between: the failed page is asked for again by itself within these two
  // seconds.
  await pass(2000);
  await press("Zoe");
  expect(onSelectThread).toHaveBeenCalledWith(expect.objectContaining({ id: "Zoe" }));
});

// With 40 pages of 100 ms each, a search that went on would still be asking long after the screen
// has closed.
test("a text that was given up isn't looked for on all pages", async () => {
  const server = startServer();
  for (let page = 0; page < 40; page += 1) {
    server.controls.answerNext({ ...chats(["Bo"], `c${page}`), delayMs: 100 });
  }
  const { close } = await open(server);
  await press("Search");
  type("zoe");
  await pass(PAUSE);
  await pass(100);
  await pass(250);
  close();
  const before = asked(server, THREADS);

  // Longer than the four seconds that all 40 pages would take, so a request sent after closing
  // would show up in the count. That more than three were sent before proves that the walk was
  // under way.
  await pass(5000);
  expect(before).toBeGreaterThan(3);
  expect(asked(server, THREADS)).toBe(before);
});

// The second text differs but holds the same token, so the room isn't handed over again. Emptying
// the field in between makes the same invite count as new, which gives the second call.
test("a pasted invite is peeked once, and its room handed over once", async () => {
  const server = startServer();
  const [room] = (await listRooms(server.session)).items.filter(({ role }) => role === "owner");
  const { token } = await createRoomInvite(server.session, room.id);
  const { onInviteRoom } = await open(server, { source: "rooms" });
  await press("Search");
  const invite = `Join me: https://kiru.example/join/${token}`;
  type(invite);
  await pass(PAUSE);
  type(`${invite} !`);
  await pass(PAUSE);
  expect(onInviteRoom.mock.calls).toEqual([[expect.objectContaining({ id: room.id }), token]]);
  // A text with an invite in it takes the way of the invite, never that of a search by words.
  expect(asked(server, `${ROOMS}/search`)).toBe(0);

  type("");
  await pass(PAUSE);
  type(invite);
  await pass(PAUSE);
  expect(onInviteRoom).toHaveBeenCalledTimes(2);
});

// Each answer has status 200 but no list in it. Taking one for an empty list would tell the user
// that there are no such rooms.
test.each([
  ["null", { body: null }],
  ["a record that is none", { body: {} }],
  ["a web page", { text: "<html>Sign in to the Wi-Fi</html>" }],
])("%s in place of a list is a failure", async (_, answer) => {
  const server = startServer();
  await open(server, { source: "rooms" });
  await press("Search");
  server.controls.answerNext({ path: `${ROOMS}/search`, status: 200, ...answer });
  type("tea");
  await pass(PAUSE);
  expect(screen.getByRole("alert")).toHaveTextContent("Could not search");
  expect(shows("No rooms found")).toBe(false);
});

// With less motion the first press reports at once. Otherwise the report waits for the sheet to
// slide away, within 300 ms. In both cases the two later presses add nothing.
test.each([false, true])(
  "three quick presses on back close it once (less motion: %s)",
  async (calm) => {
    reduceMotion.set(calm);
    const { onBack } = await open(startServer());
    await pressBack();
    await pressBack();
    tap(button("Go back"));
    expect(onBack).toHaveBeenCalledTimes(calm ? 1 : 0);
    await pass(300);
    expect(onBack).toHaveBeenCalledTimes(1);
  },
);

// The first load fails and the next takes a second. Until it has come, the screen shows progress
// and not a miss.
test("shelves are searched on the phone, and none is missed before they have come", async () => {
  const loadCollections = jest.fn(async () => {
    await new Promise<void>((done) => setTimeout(done, 1000));
    return ["Read", "Tea"].map((category) => ({ category, count: 1 }));
  });
  // Holds for the first call alone, and later calls fall back to the slow load above.
  loadCollections.mockRejectedValueOnce(new Error());
  const onSelectCollection = jest.fn();
  await open(startServer(), { source: "collections", loadCollections, onSelectCollection });
  expect(screen.getByRole("alert")).toHaveTextContent("Could not search");

  await press("Search");
  type("te");
  await pass(PAUSE);
  expect(screen.getByRole("progressbar", { name: "Searching" })).toBeOnTheScreen();
  await pass(1000);
  expect(shows("1 save")).toBe(true);
  await press("Tea");
  expect(onSelectCollection).toHaveBeenCalledWith("Tea");
});

// The text is a piece of at most 17 characters from inside the summary, in capitals. It has to
// match regardless of case and away from the start.
test("what lies in a room's collection is found by what is said of it", async () => {
  const server = startServer();
  const [hampi] = await searchRooms(server.session, "Hampi");
  const { id: roomId, collections } = await getRoom(server.session, hampi.id);
  const [{ id: collectionId, items }] = collections;
  const onSelectCollectionItem = jest.fn();
  const collection = { roomId, collectionId, onSelectCollectionItem };
  await open(server, { source: "collectionItems", title: "Where to go", ...collection });
  expect(screen.getByRole("heading", { name: "Where" })).toBeOnTheScreen();

  // The first item has to be gone, or the press on the second would prove nothing about the
  // filter.
  const [first, second] = items;
  await press("Search");
  type(second.summary.slice(3, 20).toUpperCase());
  await pass(PAUSE);
  expect(screen.queryByRole("button", { name: first.title })).toBeNull();
  await press(second.title);
  expect(onSelectCollectionItem).toHaveBeenCalledWith(second);
});

describe("voice", () => {
  // Wrapped in act, because the heard words change state outside of any press.
  const hear = (...words: string[]) => act(async () => FakeRecogniser.latest.hear(...words));
  // The recogniser is looked up as a global. It is taken away again after each test, so that none
  // depends on the one before.
  beforeEach(() => Object.assign(globalThis, { SpeechRecognition: FakeRecogniser }));
  afterEach(() => Object.assign(globalThis, { SpeechRecognition: undefined }));

  // A press on the microphone ends the listening but still accepts what comes last. Clear and
  // typing discard it: "Asha and Bo" must not refill the cleared field, nor "Asha" replace the
  // typed "Di".
  test("the last word counts after a press on the microphone, and not after Clear", async () => {
    await open(startServer());
    await press("Search");
    await press("Voice search");
    await press("Stop voice search");
    await hear("Bo");
    expect(field().props.value).toBe("Bo");

    await press("Voice search");
    await hear("Asha");
    await press("Clear search");
    await hear("Asha and Bo");
    expect(field().props.value).toBe("");

    await press("Voice search");
    type("Di");
    await hear("Asha");
    expect(field().props.value).toBe("Di");
  });

  test("nobody is listened to behind another page", async () => {
    const { session } = startServer();
    const search = (isShown: boolean) => (
      <OnScreen value={isShown}>
        <SearchScreen source="chats" {...session} onBack={() => {}} />
      </OnScreen>
    );
    const view = render(search(true));
    await pass(300);
    await press("Search");
    await press("Voice search");
    // The screen stays mounted here and is merely marked as not shown, so listening has to end
    // without the help of an unmount.
    view.rerender(search(false));
    await hear("Bo");
    view.rerender(search(true));
    await pass();
    expect(field().props.value).toBe("");
    // Asks for the label of a microphone that isn't listening. During a session it would be "Stop
    // voice search".
    button("Voice search");
  });

  test("a phone that can't listen says so until the user types", async () => {
    // Undoes the setup above for this test, which leaves no recogniser to be found.
    Object.assign(globalThis, { SpeechRecognition: undefined });
    await open(startServer());
    await press("Search");
    await press("Voice search");
    const note = "Voice search needs the system keyboard mic on this device.";
    expect(shows(note)).toBe(true);
    type("a");
    expect(shows(note)).toBe(false);
  });
});
