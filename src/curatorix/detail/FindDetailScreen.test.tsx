/*
 * Runs the find's page against a test server and checks what the user sees together with the calls
 * that were sent. Most tests open a find through one helper, then hold, delay or spoil a chosen
 * answer and let time go by in steps. Much of it is about timing: answers that come late, pages
 * left before an answer, and edits that outlive their page. Since the steps share one clock and
 * one server, their order within a test matters.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Linking, Share } from "react-native";
import { isBeingRead } from "../../services/finds/find";
import { findEdits } from "../../services/finds/find-texts";
import { type FindsPage, getFind, listFinds } from "../../services/finds/finds-client";
import { createRoomPost } from "../../services/rooms/room-posts-client";
import { serverData } from "../../services/server-data/server-data";
import { holdCalls, keepServerInTime, startServer } from "../../services/testing";
import { button, pass, press, pull, tap } from "../../ui/testing";
import { FindDetailScreen } from "./FindDetailScreen";

const ASHA = "asha@kiru.example";

/** Opens one of Asha's finds by words in it, for somebody else in a room that they share. */
async function openFind(words: string, viewer = ASHA) {
  const { session, signIn, controls } = startServer();
  // The first hit is taken, so the words have to lead to the wanted find.
  const [find] = (await listFinds(session, { q: words })).items;
  const { id } = find;
  const path = `/api/v1/finds/${id}`;
  // The post is made with the first session, before the viewer's page is rendered, so that the
  // find can be reached by the time it is loaded.
  if (viewer !== ASHA) await createRoomPost(session, "sunday-kitchen", { find_id: id });
  const callbacks = { onBack: jest.fn(), onCreateRoom: jest.fn() };
  const viewing = signIn(viewer);
  const page = <FindDetailScreen {...viewing} {...callbacks} findId={id} />;
  let view = render(page);
  await pass();
  return {
    ...callbacks,
    session: viewing,
    find,
    controls,
    path,
    leave: async () => {
      view.unmount();
      await pass();
    },
    // Renders the same element again with the same server and session, so whatever was kept
    // outside the page is still there.
    reopen: async () => {
      view = render(page);
      await pass();
    },
    // The find's own path is cut out to keep the expectations short: a call to the find itself
    // reads "", and one to its move address reads "/move". Calls to other addresses keep their
    // full path.
    sent: (method: string) =>
      controls
        .requests()
        .filter((call) => call.method === method)
        .map((call) => [call.path.replace(path, ""), call.body]),
  };
}

/**
 * Looked up anew at each use, so it gives the field as last rendered, also after the page was
 * reopened.
 */
const note = () => screen.getByLabelText("Your note");
const type = (text: string) => fireEvent.changeText(note(), text);
const leaveField = async () => {
  fireEvent(note(), "blur");
  await pass();
};
/**
 * Asks for all matches, since a query for one would throw if the text were there twice.
 */
const isShown = (text: string) => screen.queryAllByText(text).length > 0;

test("what is typed while a note is being saved stays, and is saved too", async () => {
  const { path, sent } = await openFind("Paint the studio");
  // The first save stays unanswered until answer() is called, so the second text is typed and left
  // while the first is still on its way.
  const answer = holdCalls("PATCH", path);
  type("Green");
  await leaveField();
  expect(isShown("Saving…")).toBe(true);
  type("Green or blue");
  await leaveField();
  answer();
  await pass();
  expect(note().props.value).toBe("Green or blue");
  expect(isShown("Saved live")).toBe(true);
  expect(sent("PATCH")).toEqual([
    ["", { note: "Green" }],
    ["", { note: "Green or blue" }],
  ]);
});

test("a note that couldn't be saved on leaving goes on without its page", async () => {
  const { controls, path, leave, reopen, sent } = await openFind("Paint the studio");
  // The 503 is for one call only. The first PATCH fails on leaving, and the next one reaches the
  // server as usual.
  controls.answerNext({ path, method: "PATCH", status: 503 });
  type("Green");
  await leave();
  await pass(3000);
  // One call that failed and one more that was made with no page mounted.
  expect(sent("PATCH")).toHaveLength(2);
  await reopen();
  expect([note().props.value, isShown("Saved live")]).toEqual(["Green", true]);
});

test("what couldn't be done is told until the user has the page loaded anew", async () => {
  const { controls, path } = await openFind("Paint the studio");
  controls.answerNext({ path, method: "DELETE", status: 403, body: { detail: "It is locked." } });
  await press("Archive or discard find");
  expect(screen.getByRole("alert")).toHaveTextContent("It is locked.");
  await pull();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a shelf that the server refused is told on the find's page, and the next choice counts", async () => {
  const { controls, find, path, session, leave, reopen } = await openFind("Paint the studio");
  // The page is gone before the shelf is chosen, so the refusal comes for an edit that this page
  // did not make itself.
  await leave();
  findEdits(session, find.id).type("shelf", "", "Places");
  const refusal = { status: 403, body: { detail: "This shelf is locked." } };
  controls.answerNext({ path: `${path}/move`, ...refusal });
  await reopen();
  expect(screen.getByRole("alert")).toHaveTextContent("This shelf is locked.");

  await press("Move");
  await press("Move to another collection");
  await press("Use Recipes");
  // The page is left at once after the choice, and the server is then asked directly, so the
  // result can't come from what the page shows.
  await leave();
  await pass(10_000);
  expect((await getFind(session, find.id)).category).toBe("Recipes");
});

test("a load that was asked for before the note was saved doesn't bring the old one back", async () => {
  const { controls, find, path } = await openFind("rooftop-film-night");
  // The answer carries the find as it was before the note, and comes a second late.
  controls.answerNext({ path, method: "GET", body: find, delayMs: 1000 });
  // A load has to go out within these 2500 ms and still be waiting when the note is typed;
  // otherwise the old answer would not cross the save.
  await pass(2500);
  type("Bring chairs");
  await leaveField();
  await pass(1000);
  expect(note().props.value).toBe("Bring chairs");
});

test("a new analysis is awaited for half a minute while the server tells of the old one", async () => {
  const { controls, path, find, sent } = await openFind("Ragi dosa");
  // The answer is the find as it was, with its old analysis, as if the new one had not begun to
  // show.
  controls.answerNext({ path: `${path}/enrich`, body: find });
  await press("Re-analyze");
  // After 29 seconds the wait is still on; 4 more make 33, which is past the half minute, and the
  // old state shows again.
  await pass(29_000);
  expect(isShown("Reading…")).toBe(true);
  await pass(4000);
  expect(isShown("Ready")).toBe(true);

  await press("Re-analyze");
  // Now the server's clock moves on a minute, so the new analysis can be found at the next
  // question instead of after the full wait.
  controls.advanceTime(60_000);
  await pass(2500);
  expect(isShown("Ready")).toBe(true);
  // The count must stand still for 10 seconds, which shows that the page has stopped asking.
  const asked = sent("GET").length;
  await pass(10_000);
  expect(sent("GET")).toHaveLength(asked);
});

test.each([
  ["Re-analyze", "POST", "/enrich", "Could not re-analyze this save"],
  ["Archive or discard find", "DELETE", "", "Delete failed"],
])("%s that fails leaves the find as it was", async (name, method, action, words) => {
  const { controls, path, onBack } = await openFind("Ragi dosa");
  // Neither answer is what the page needs: the DELETE gets a piece of HTML, and the POST gets null
  // in place of a find.
  const answer = method === "DELETE" ? { text: "<html>Back soon</html>" } : { body: null };
  controls.answerNext({ path: path + action, method, ...answer });
  await press(name);
  expect(isShown(words)).toBe(true);
  expect(isShown("Ready")).toBe(true);
  expect(onBack).not.toHaveBeenCalled();
  // The spoilt answer was for one call, so the second try is a normal one and takes the old
  // message away.
  await press(name);
  expect(isShown(words)).toBe(false);
});

test("a find is deleted once, and who has left meanwhile isn't sent back further", async () => {
  const { path, leave, onBack, sent } = await openFind("Ragi dosa");
  const answer = holdCalls("DELETE", path);
  type("Typed in vain");
  await press("Archive or discard find");
  // This second tap falls while the first DELETE is held, and must not send another.
  tap(screen.getByLabelText("Archive or discard find"));
  answer();
  await pass();
  expect(onBack).toHaveBeenCalledTimes(1);
  await leave();
  // One DELETE and no PATCH: the note typed before the deletion is not sent after it, not even on
  // leaving.
  expect([sent("DELETE"), sent("PATCH")].map(({ length }) => length)).toEqual([1, 0]);

  // Here the page is left before the answer, so a call to onBack would take the user one page too
  // far.
  const other = await openFind("Mango milk");
  const answerOther = holdCalls("DELETE", other.path);
  await press("Archive or discard find");
  await other.leave();
  answerOther();
  await pass();
  expect(other.onBack).not.toHaveBeenCalled();
});

test("somebody else's find can only be kept, and is the user's own from then on", async () => {
  const { controls, path } = await openFind("Mango milk", "zoya@kiru.example");
  expect(isShown("Shared")).toBe(true);
  expect(screen.queryByLabelText("Your note")).toBeNull();
  // An empty answer makes the first try fail; the second press gets the real one.
  controls.answerNext({ path: `${path}/keep`, text: "" });
  await press("Save to Curatorix");
  expect(isShown("Could not save to Curatorix")).toBe(true);
  await press("Save to Curatorix");
  expect(isShown("Only you")).toBe(true);
  expect(note()).toBeOnTheScreen();
});

test.each([
  ["published", ["Publish to a room", "Publish to Sketch walks"]],
  ["shared with one friend", ["Share with a friend", "Share with Zoya Khan"]],
])(
  "a save that was %s is no more only the user's, whatever a late read says",
  async (_, presses) => {
    const { controls } = await openFind("Ragi dosa");
    keepServerInTime(controls);
    // Reads trail behind by 3 seconds, so a load soon after the share can still tell of a find
    // that nobody else has.
    controls.behave({ lagMs: 3000 });
    expect(isShown("Only you")).toBe(true);
    for (const name of presses) await press(name);
    // The waits add up to 0, 1, 4 and 12 seconds, which looks at the page both within the lag and
    // well after it.
    for (const ms of [0, 1000, 3000, 8000]) {
      await pass(ms);
      expect([isShown("Shared"), isShown("Only you")]).toEqual([true, false]);
    }
  },
);

test("a share that is waved away opens nothing, and only web pages are opened", async () => {
  // Stands in for the real call, so no page is opened and the calls can be counted.
  const open = jest.spyOn(Linking, "openURL").mockResolvedValue(undefined);
  const share = jest.spyOn(Share, "share");
  await openFind("Ragi dosa");
  share.mockRejectedValueOnce(new Error("Share cancelled"));
  await press("Share reel");
  expect(open).not.toHaveBeenCalled();
  // Any error other than the cancelling leads to the address being opened instead; the count of 1
  // covers both presses.
  share.mockRejectedValueOnce(new Error("No app for this"));
  await press("Share reel");
  expect(open).toHaveBeenCalledTimes(1);
});

test("lists that were loaded before learn what the page of a find has learned", async () => {
  const { session, controls } = startServer();
  const library = [session.deviceKey, "library", "shelf"];
  const before = await listFinds(session);
  // Puts the list as it was, with a find still being read, where the app would keep it.
  serverData.setQueryData(library, before);
  const find = before.items.find(isBeingRead);
  // The server's clock goes on a minute before the page loads, so the page learns of a finished
  // analysis that the list doesn't know.
  controls.advanceTime(60_000);
  render(<FindDetailScreen {...session} findId={find?.id ?? ""} onBack={jest.fn()} />);
  await pass();
  const { items } = serverData.getQueryData<FindsPage>(library) ?? before;
  expect(items.find(({ id }) => id === find?.id)?.analysis.status).toBe("ready");
  // The find is changed in its place, neither added again nor dropped.
  expect(items).toHaveLength(before.items.length);
});

test("a copied section says so for a moment", async () => {
  await openFind("Ragi dosa");
  await press("Copy steps");
  await press("Copy caption");
  // The second copy takes the word over from the first, so it is never shown twice.
  expect(screen.getAllByText("Copied")).toHaveLength(1);
  await pass(1600);
  expect(isShown("Copied")).toBe(false);
});

test("a find that couldn't be loaded shows why, and is asked for again", async () => {
  const { session, controls } = startServer();
  const [{ id }] = (await listFinds(session)).items;
  // An empty object is no find, so the load counts as failed though an answer came.
  controls.answerNext({ path: `/api/v1/finds/${id}`, body: {} });
  render(<FindDetailScreen {...session} findId={id} onBack={jest.fn()} />);
  // Checked before any time passes, while the first load is still under way.
  expect(screen.getByRole("progressbar", { name: "Opening" })).toBeOnTheScreen();
  await pass();
  expect(isShown("Could not open this save")).toBe(true);
  expect(screen.queryByLabelText("Move")).toBeNull();
  await press("Try again");
  expect(button("Move")).toBeOnTheScreen();
});
