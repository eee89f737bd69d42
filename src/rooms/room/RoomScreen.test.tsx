import { act, fireEvent, render, renderHook, screen } from "@testing-library/react-native";
import { forgetDrafts } from "../../services/drafts";
import { LONGEST_LAG_MS } from "../../services/http/just-told";
import type { Session } from "../../services/http/session";
import { forgetKept } from "../../services/kept";
import {
  createRoomComment,
  createRoomPost,
  listRoomComments,
  listRoomPosts,
} from "../../services/rooms/room-posts-client";
import { getRoom, joinPublicRoom } from "../../services/rooms/rooms-client";
import { forgetAnswers } from "../../services/server-data/changes";
import { holdCalls, startServer } from "../../services/testing";
import { pass, press, pressBack } from "../../ui/testing";
import { removeRoomMember } from "../details/room-members-client";
import type { RoomViewProps } from "../thread/room-view.types";
import { useRooms } from "../use-rooms";
import { RoomScreen } from "./RoomScreen";

const mockDraw = jest.fn<null, [RoomViewProps]>(() => null);
jest.mock("../thread/RoomView", () => ({
  RoomView: (props: RoomViewProps) => mockDraw(props),
}));

const ROOM = "sunday-kitchen";
const OWNED = "sketch-walks";
const POSTS = `/api/v1/finds/rooms/${ROOM}/posts`;
const POLL = 2_500;

/** What the room's view was last given. */
const view = () => mockDraw.mock.lastCall?.[0] as RoomViewProps;
const lines = () => view().posts.map(({ body }) => body);

beforeEach(() => {
  forgetAnswers();
  forgetKept();
  forgetDrafts();
  mockDraw.mockClear();
});

async function openRoom(roomId = ROOM) {
  const server = startServer();
  const friend = server.signIn("zoya@kiru.example");
  const open = async (id = roomId) => {
    const onBack = jest.fn();
    const onOpenFind = jest.fn();
    const screen = render(
      <RoomScreen {...server.session} roomId={id} onBack={onBack} onOpenFind={onOpenFind} />,
    );
    await pass();
    return { ...screen, onBack, onOpenFind };
  };
  const asked = (path: string, method = "GET") =>
    server.controls.requests().filter((call) => call.path === path && call.method === method)
      .length;
  return { ...server, friend, open, asked, ...(await open()) };
}

const say = (who: Session, text: string) => createRoomPost(who, ROOM, { text });

async function sayAsUser(text: string) {
  act(() => view().composer.type(text));
  await act(async () => view().composer.send());
}

test("two people who write at once see every line once, in order, within one poll", async () => {
  const { friend } = await openRoom();
  const before = lines();
  await say(friend, "One");
  await sayAsUser("Two");
  await say(friend, "Three");
  await sayAsUser("Four");
  await say(friend, "Five");
  await pass(POLL);
  expect(lines()).toEqual([...before, "One", "Two", "Three", "Four", "Five"]);
});

test("a phone that slept over 200 posts shows them all", async () => {
  const { friend } = await openRoom();
  const before = lines();
  const missed = Array.from({ length: 200 }, (_, index) => `Line ${index + 1}`);
  for (const line of missed) await say(friend, line);
  await pass(POLL);
  expect(lines()).toEqual([...before, ...missed]);
});

test("a poll that brings nothing new draws nothing", async () => {
  const { asked } = await openRoom();
  await pass(POLL);
  const drawn = mockDraw.mock.calls.length;
  const polls = asked(POSTS);
  await pass(4 * POLL);
  expect(asked(POSTS)).toBe(polls + 4);
  expect(mockDraw).toHaveBeenCalledTimes(drawn);
});

test("what is typed while a message is on its way stays, and so does what wasn't sent", async () => {
  const { controls, unmount, open } = await openRoom();
  controls.answerNext({ path: POSTS, method: "POST", text: "<html>Back soon</html>" });
  await sayAsUser("One");
  expect([view().composer.text, view().error]).toEqual(["One", "Could not send"]);

  const letGo = holdCalls("POST", POSTS);
  await sayAsUser("One");
  expect([view().composer.text, view().error]).toEqual(["", ""]);
  await sayAsUser("Two");
  await act(async () => letGo());
  expect(view().composer.text).toBe("Two");
  expect(lines().filter((line) => line.startsWith("One"))).toEqual(["One"]);

  // A detour, during which the rest is sent, and fails.
  const letGoAgain = holdCalls("POST", POSTS);
  await act(async () => view().composer.send());
  unmount();
  await open();
  await sayAsUser("Three");
  expect(view().composer).toMatchObject({ text: "Three", isSending: true });
  controls.answerNext({ path: POSTS, method: "POST", status: 503 });
  await act(async () => letGoAgain());
  expect(view().composer).toMatchObject({ text: "Two\nThree", isSending: false });
});

test("blocked posts don't come back with an answer from before, or in the room as it opens anew", async () => {
  const { friend, controls, unmount, open } = await openRoom();
  await say(friend, "Rude");
  await pass(POLL);
  const [rude] = view().posts.slice(-1);
  const others = view().posts.filter(({ author_id }) => author_id !== rude.author_id);

  await say(friend, "Ruder");
  const letGo = holdAnswer();
  await pass(POLL);
  await act(async () => view().actions.block(rude));
  expect(view().posts).toEqual(others);
  await act(async () => letGo());
  expect(view().posts).toEqual(others);

  unmount();
  controls.behave({ lagMs: 60_000 });
  await open();
  expect(view().posts.length).toBeGreaterThan(0);
  expect(view().posts.filter(({ author_id }) => author_id === rude.author_id)).toEqual([]);
});

const DEEDS: Record<string, [failed: string, begin: (post: Post) => void]> = {
  block: ["Could not block Zoya Khan", (post) => view().actions.block(post)],
  report: ["No connection right now", (post) => view().actions.report(post)],
  like: ["No connection right now", (post) => view().actions.toggleLike(post)],
};
type Post = RoomViewProps["posts"][number];

test.each(Object.entries(DEEDS))(
  "a %s whose answers are lost shows in the thread, and is told as failed only while that is lost too",
  async (deed, [failed, begin]) => {
    const { friend } = await openRoom();
    await say(friend, "Rude");
    await say(friend, "Ruder");
    await pass(POLL);
    const theirs = () => view().posts.filter(({ body }) => /^Rude/.test(body));
    const [rude, ruder] = theirs();
    const stands = () => theirs().map(({ id, liked }) => id !== rude.id || !liked);

    const restore = loseAnswers("POST", "GET");
    await act(async () => begin(rude));
    await pass();
    expect([view().error, stands()]).toEqual([failed, [true, true]]);
    restore();
    await pass(POLL);
    expect(view().error).toBe("");
    expect(stands()).toEqual({ block: [], report: [true], like: [false, true] }[deed]);

    if (!ruder || deed === "block") return;
    loseAnswers("POST");
    await act(async () => begin(ruder));
    await pass();
    expect(view().error).toBe("");
    expect(theirs().find(({ id }) => id === ruder.id)?.liked ?? true).toBe(true);
  },
);

/** Keeps the answer to the next call on its way, as the server has given it by then. */
function holdAnswer(): () => void {
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  const calls = jest.mocked(globalThis.fetch);
  const reachServer = calls.getMockImplementation();
  calls.mockImplementationOnce(async (...call) => {
    const answer = await reachServer?.(...call);
    await held;
    return answer as Response;
  });
  return letGo;
}

/** The server hears these calls, but nobody its answers, from the first one on until the answer is called. */
function loseAnswers(first: string, ...more: string[]): () => void {
  const calls = jest.mocked(globalThis.fetch);
  const reachServer = calls.getMockImplementation();
  let hasBegun = false;
  calls.mockImplementation(async (url, options) => {
    const method = options?.method ?? "GET";
    hasBegun ||= method === first;
    const isLost = hasBegun && [first, ...more].includes(method);
    const answer = await reachServer?.(url, options);
    if (isLost) throw new TypeError("Network request failed");
    return answer as Response;
  });
  return () => calls.mockImplementation(reachServer);
}

test("neither a like nor a mute is undone by reads that are behind", async () => {
  const { controls } = await openRoom();
  controls.behave({ lagMs: LONGEST_LAG_MS - 1000 });
  const [post] = view().posts;
  if (!post) throw new Error("An empty room");
  const isAsBefore = () => [
    view().posts.find(({ id }) => id === post.id)?.liked === post.liked,
    view().room?.muted,
  ];
  await act(async () => view().actions.toggleLike(post));
  await act(async () => view().onToggleMute());
  for (const polls of [0, 1, 2, 3]) {
    expect([polls, ...isAsBefore()]).toEqual([polls, false, true]);
    await pass(POLL);
  }
});

test("replies are read, written and paged, each under its own post", async () => {
  const { friend } = await openRoom();
  const [first, second] = view().posts;
  for (let line = 1; line <= 35; line++) await createRoomComment(friend, first.id, `Line ${line}`);

  await act(async () => view().actions.toggleReplies(first.id));
  expect(view().replies?.items[0].body).toBe("Line 35");
  act(() => view().replies?.type("Mine"));
  await act(async () => view().actions.toggleReplies(second.id));
  expect(view().replies).toMatchObject({ postId: second.id, draft: "", items: [] });
  await act(async () => view().actions.toggleReplies(first.id));
  expect(view().replies?.draft).toBe("Mine");

  await act(async () => view().replies?.send());
  await pass();
  await act(async () => view().replies?.loadMore());
  const replies = view().replies?.items.map(({ body }) => body);
  expect(replies).toHaveLength(36);
  expect(replies?.slice(0, 2)).toEqual(["Mine", "Line 35"]);
  expect(view().replies).toMatchObject({ draft: "", hasMore: false });
  expect(view().posts[0].comment_count).toBe(first.comment_count + 1);
});

test("who scrolls to the first post has older ones come", async () => {
  const { friend, unmount, open } = await openRoom();
  for (let line = 1; line <= 40; line++) await say(friend, `Line ${line}`);
  unmount();
  await open();
  expect(lines()[0]).toBe("Line 11");

  const { tell } = view().thread;
  await act(async () => {
    tell({ kind: "laid out", height: 600 });
    tell({ kind: "content laid out", contentHeight: 3_000 });
    tell({ kind: "dragged" });
    tell({ kind: "scrolled", offset: 50, toEnd: 2_350 });
  });
  expect(lines().slice(-41, -39)).toEqual(["Theme for this week: things on toast.", "Line 1"]);
});

test("under its details a room isn't asked for new posts", async () => {
  const { asked, onBack } = await openRoom();
  act(() => view().onOpenDetails());
  await pass(2 * POLL);
  expect(asked(POSTS)).toBe(1);
  await pressBack();
  await pass(POLL);
  expect(asked(POSTS)).toBe(2);
  expect(onBack).not.toHaveBeenCalled();
  await pressBack();
  expect(onBack).toHaveBeenCalled();
});

test("details that come out from under a private zone count who has come meanwhile", async () => {
  const { friend } = await openRoom(OWNED);
  act(() => view().onOpenDetails());
  expect(screen.getByLabelText("22 Members")).toBeOnTheScreen();
  await press("Create a private zone");
  await pass(1000);
  await joinPublicRoom(friend, OWNED);
  await pressBack();
  await pass(1000);
  expect(screen.getByLabelText("23 Members")).toBeOnTheScreen();
});

test("who leaves a room and goes back to its thread meanwhile doesn't stay there", async () => {
  const { onBack } = await openRoom();
  act(() => view().onOpenDetails());
  await pass(500);
  const letGo = holdCalls("POST", `/${ROOM}/leave`);
  await press("Leave");
  await pressBack();
  expect(onBack).not.toHaveBeenCalled();
  await act(async () => letGo());
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("what was seen in a room isn't new in the list of rooms, which isn't asked for again", async () => {
  const { session, friend, asked, unmount, open, controls } = await openRoom();
  unmount();
  await pass(LONGEST_LAG_MS);
  controls.advanceTime(60_000);
  await say(friend, "News");
  const rooms = renderHook(() => useRooms(session)).result;
  await pass();
  const listed = () => rooms.current.items.find(({ id }) => id === ROOM);
  expect(listed()?.unseen_count).toBe(1);

  await open();
  expect(listed()).toMatchObject({ unseen_count: 0, latest_line: "News" });
  expect(asked("/api/v1/finds/rooms")).toBe(1);
});

test("a slow answer undoes no later change, also when the room was left and opened again", async () => {
  const { session, unmount, open } = await openRoom(OWNED);
  const letGo = holdAnswer();
  await act(async () => void view().onToggleMute());
  unmount();
  await open();
  act(() => view().onOpenDetails());
  await pass(500);
  fireEvent.changeText(screen.getByLabelText("Room name"), "Night walks");
  await press("Save room");
  await act(async () => letGo());
  await pass();
  expect([view().room?.name, view().room?.muted]).toEqual(["Night walks", true]);
  expect(screen.getByLabelText("Room name").props.value).toBe("Night walks");
  expect(await getRoom(session, OWNED)).toMatchObject({ name: "Night walks", muted: true });
});

test("a message whose answer is lost stands in the thread alone, and once", async () => {
  const { session, open, unmount } = await openRoom();
  loseAnswers("POST");
  await sayAsUser("One");
  expect([view().composer.text, view().error, lines().at(-1)]).toEqual(["", "", "One"]);

  // The look afterwards is lost too.
  const restore = loseAnswers("POST", "GET");
  await sayAsUser("Two");
  expect(view().composer.text).toBe("Two");
  unmount();
  restore();
  await open();
  expect(view().composer.text).toBe("");
  await act(async () => view().composer.send());
  const { items } = await listRoomPosts(session, ROOM);
  expect(items.slice(0, 2).map(({ body }) => body)).toEqual(["Two", "One"]);
});

test("other words don't wait for a message that may be said already, and more of it does", async () => {
  const { controls, session } = await openRoom();
  const restore = loseAnswers("POST", "GET");
  await sayAsUser("One");
  restore();
  controls.answerNext({ path: POSTS, method: "GET", status: 500, times: 2 });
  await sayAsUser("Two");
  expect([view().composer.text, view().error]).toEqual(["", ""]);
  await sayAsUser("One more");
  expect(view().composer.text).toBe("One more");
  await act(async () => view().composer.send());
  const { items } = await listRoomPosts(session, ROOM);
  expect(items.slice(0, 3).map(({ body }) => body)).toEqual(["more", "Two", "One"]);
});

test("a reply goes out before the others have come", async () => {
  const { session } = await openRoom();
  const [{ id }] = view().posts;
  const letGo = holdCalls("GET", "/comments");
  await act(async () => view().actions.toggleReplies(id));
  act(() => view().replies?.type("Mine"));
  await act(async () => view().replies?.send());
  expect([view().replies?.draft, view().error]).toEqual(["", ""]);
  letGo();
  await pass();
  const { items } = await listRoomComments(session, id);
  expect(items.filter(({ body }) => body === "Mine")).toHaveLength(1);
});

test("a reply whose answer is lost is said once", async () => {
  await openRoom();
  const [{ id, comment_count }] = view().posts;
  await act(async () => view().actions.toggleReplies(id));
  act(() => view().replies?.type("Mine"));
  loseAnswers("POST");
  await act(async () => view().replies?.send());
  await pass();
  expect(view().replies?.items.filter(({ body }) => body === "Mine")).toHaveLength(1);
  expect([view().replies?.draft, view().error]).toEqual(["", ""]);
  expect(view().posts[0].comment_count).toBe(comment_count + 1);

  // The look afterwards is lost too: it leaves the field as soon as the others can be read.
  const restore = loseAnswers("POST", "GET");
  act(() => view().replies?.type("Me too"));
  await act(async () => view().replies?.send());
  expect(view().replies?.draft).toBe("Me too");
  restore();
  await pass(30_000);
  expect(view().replies).toMatchObject({
    draft: "",
    items: [{ body: "Me too" }, { body: "Mine" }],
  });
});

test("a room that couldn't be opened can be tried again", async () => {
  const { open, controls, unmount } = await openRoom();
  unmount();
  controls.answerNext({
    path: `/api/v1/finds/rooms/${OWNED}`,
    status: 503,
    body: { detail: "Busy" },
  });
  await open(OWNED);
  expect(view()).toMatchObject({ room: null, error: "Busy" });
  await act(async () => view().onTryAgain?.());
  expect(view()).toMatchObject({ room: { id: OWNED }, error: "" });
});

test.each([
  ["private zones", () => view().onOpenZone(), "Zone name", POLL],
  ["details", () => view().onOpenDetails(), "Leave", 5000],
])(
  "who is put out of a room sees no more of it over its %s, and reads why",
  async (_, open, shown, wait) => {
    const { signIn, unmount, asked } = await openRoom();
    unmount();
    const owner = signIn("asha@kiru.example");
    const guest = signIn("zoya@kiru.example");
    await joinPublicRoom(guest, OWNED);
    const rooms = renderHook(() => useRooms(guest)).result;
    render(<RoomScreen {...guest} roomId={OWNED} onBack={jest.fn()} onOpenFind={jest.fn()} />);
    await pass();
    act(open);
    // Who has only just joined could be missing in old answers alone.
    await pass(LONGEST_LAG_MS + 100);
    expect(screen.getByLabelText(shown)).toBeOnTheScreen();
    await removeRoomMember(owner, OWNED, "zoya");
    await pass(wait);
    expect(screen.queryByLabelText(shown)).toBeNull();
    expect(view()).toMatchObject({ room: null, error: "Join this room first." });
    expect(view().onTryAgain).toBeDefined();
    expect(rooms.current.items.find(({ id }) => id === OWNED)?.role).toBe("");
    // They may be let in again, and only the room tells.
    const zones = `/api/v1/battlezone/zones/by-room/${OWNED}/`;
    const before = asked(zones);
    await pass(60_000);
    expect(asked(zones)).toBe(before);
  },
);

test("while the server can't answer, an open room asks it less and less, and one that was closed not at all", async () => {
  const { unmount } = await openRoom();
  const calls = jest.mocked(globalThis.fetch);
  calls.mockImplementation(async () => new Response("", { status: 503 }));
  const inMinute = async () => {
    const before = calls.mock.calls.length;
    for (let second = 0; second < 60; second += 1) await pass(1000);
    return calls.mock.calls.length - before;
  };
  const first = await inMinute();
  for (let minute = 2; minute < 10; minute += 1) await inMinute();
  const tenth = await inMinute();
  unmount();
  await inMinute();
  expect([first < 20, tenth < 8, await inMinute()]).toEqual([true, true, 0]);
});
