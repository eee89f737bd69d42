import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { keyboardHeight } from "../../platform/keyboard";
import { type RoomPost, readRoomDetail } from "../../services/rooms/room-records";
import { button, pass, press, takesTouches } from "../../ui/testing";
import { createThread } from "../../ui/thread/use-thread";
import { RoomView } from "./RoomView";
import type { OpenReplies, PostActions, RoomViewProps } from "./room-view.types";
import { someFind, somePost, someReply } from "./testing";

const actions = {
  toggleLike: jest.fn(),
  toggleReplies: jest.fn(),
  save: jest.fn(),
  openFind: jest.fn(),
  report: jest.fn(),
  block: jest.fn(),
  reportReply: jest.fn(),
  loadReplay: async () => null,
} satisfies PostActions;

const composer = { text: "", isSending: false, type: jest.fn(), send: jest.fn() };

const replies: OpenReplies = {
  postId: "post",
  items: [someReply(), someReply({ id: "mine", body: "It's a basket.", mine: true })],
  hasMore: false,
  loadMore: jest.fn(),
  draft: "",
  isSending: false,
  type: jest.fn(),
  send: jest.fn(),
  onTyping: jest.fn(),
};

const quiet: RoomViewProps = {
  room: readRoomDetail({ id: "hampi", name: "Hampi, long weekend", member_count: 7 }),
  posts: [],
  isKnown: true,
  sending: [],
  error: "",
  composer,
  replies: null,
  actions,
  busyIds: new Set(),
  thread: createThread(() => {}),
  liveZones: [],
  onOpenZone: jest.fn(),
  onBack: jest.fn(),
  onOpenDetails: jest.fn(),
  onToggleMute: jest.fn(),
  onShareFind: jest.fn(),
};

afterEach(() => jest.clearAllMocks());

/** Draws the room; what it returns changes something of it. */
function show(changes: Partial<RoomViewProps>) {
  const { rerender } = render(<RoomView {...quiet} {...changes} />);
  return (more: Partial<RoomViewProps>) => rerender(<RoomView {...quiet} {...changes} {...more} />);
}

const names = (): string[] =>
  screen.getAllByRole("button").map(({ props }) => props.accessibilityLabel);
/** The buttons between the room's own. */
const ofMessages = () => names().slice(names().indexOf("Mute room notices") + 1, -2);

const recording = JSON.stringify({ kind: "zone-recording", zone_id: "window-seat" });
const poll = '{"kind":"poll","zone_id":4}';

test("an empty room says so also while something else has failed, unless it can't be read", () => {
  const change = show({ error: "Could not send" });
  expect(screen.getByText("Nothing shared yet")).toBeOnTheScreen();
  change({ isKnown: false });
  expect(screen.queryByText("Nothing shared yet")).toBeNull();
});

test.each<[string, Partial<RoomPost>, string[], string[]]>([
  [
    "somebody's words",
    { body: " Can it sink? ", like_count: 1 },
    ["Diya Menon", "• 3:04 PM", "Can it sink?", "🔥 1"],
    ["Like", "Reply", "Report", "Block"],
  ],
  [
    "the user's own words, liked",
    { body: "Can it sink?", mine: true, liked: true },
    ["3:04 PM •", "You", "Can it sink?", "🔥"],
    ["Unlike", "Reply"],
  ],
  [
    "somebody's find",
    { save: someFind, author_name: "", created_at: "" },
    ["Member", someFind.title, `Places · ${someFind.summary}`],
    [someFind.title, "Save to Curatorix", "Like", "Reply", "Save to Curatorix", "Report", "Block"],
  ],
  [
    "the user's own find, of which little is known",
    { save: { ...someFind, title: "", topic: "", summary: "" }, mine: true },
    ["Shared", "Travel"],
    ["Shared", "Save to Curatorix", "Like", "Reply"],
  ],
  [
    "a recording with a find",
    { body: recording, save: someFind },
    ["On its way"],
    ["Like", "Reply", "Save to Curatorix", "Report", "Block"],
  ],
  ["another program's record", { body: poll }, [poll], ["Like", "Reply", "Report", "Block"]],
])("%s can be read, and be answered by whom it concerns", (_, post, texts, buttons) => {
  show({ posts: [somePost(post)] });
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(ofMessages()).toEqual(buttons);
});

test("a find lies on the rail once, where it was shared last", async () => {
  const share = (id: string, created_at = "", title = "") =>
    somePost({ id, created_at, save: { ...someFind, id: title || "coracle", title } });
  show({
    posts: [
      share("1", new Date().toISOString()),
      share("2", "", "Old mill"),
      share("3", "2026-03-01T15:04:00"),
    ],
  });
  await press("Show Recently shared");
  const cards = names().filter((name) => name.endsWith("shared in room"));
  expect(cards).toEqual(["Shared, shared in room", "Old mill, shared in room"]);
  await press("Old mill, shared in room");
  expect(actions.openFind).toHaveBeenCalledWith("Old mill");
});

test("the rails leave the room above the keyboard to the messages", () => {
  show({ posts: [somePost({ save: someFind })] });
  const rail = () => screen.queryByRole("button", { name: "Show Recently shared" });
  act(() => keyboardHeight.set(300));
  expect(rail()).toBeNull();
  act(() => keyboardHeight.set(0));
  expect(rail()).toBeOnTheScreen();
});

test("the user writes, and adds finds and private zones", async () => {
  const change = show({ liveZones: [{ id: "zone", name: "Window seat", people: 1 }] });
  fireEvent.changeText(screen.getByPlaceholderText("Type a message..."), "Hello");
  expect(composer.type).toHaveBeenCalledWith("Hello");
  change({ composer: { ...composer, text: " \n" } });
  expect(button("Send message")).toBeDisabled();
  change({ composer: { ...composer, text: "Hello" } });
  await press("Send message");
  expect(composer.send).toHaveBeenCalledTimes(1);

  await press("Add");
  expect(button("Close add menu")).toBeExpanded();
  await press("Add photo or place find");
  expect(quiet.onShareFind).toHaveBeenCalledTimes(1);
  expect(button("Add")).toBeCollapsed();

  await press("Window seat, 1 inside");
  expect(quiet.onOpenZone).toHaveBeenLastCalledWith("zone");
  await press("Create a private zone");
  expect(quiet.onOpenZone).toHaveBeenLastCalledWith();
});

test("until the room has come there is only the way back, and what went wrong", () => {
  show({ room: null, error: "Could not open room", posts: [somePost({ save: someFind })] });
  expect(screen.getByRole("alert")).toHaveTextContent("Could not open room");
  expect(screen.getByRole("progressbar", { name: "Opening" })).toBeOnTheScreen();
  expect(names()).toEqual(["Go back", "Room details"]);
});

const areFree = (name: string) =>
  screen.getAllByLabelText(name).map(({ props }) => !props.accessibilityState?.disabled);

test("a message's own buttons rest while something is done to it, those of others don't", () => {
  show({
    posts: [somePost(), somePost({ id: "next", save: someFind })],
    replies: { ...replies, items: [someReply(), someReply({ id: "other" })] },
    busyIds: new Set(["next", "reply"]),
  });
  const own = ["Like", "Reply", "Report", "Block"];
  expect(own.map(areFree)).toEqual([
    [true, false],
    [true, false],
    [true, false],
    [true, true, false, false],
  ]);
  expect(areFree("Save to Curatorix")).toEqual([false, false]);
  expect(areFree("Report reply")).toEqual([true, false]);
});

test("a second tap on BLOCK or REPORT doesn't reach what has moved up", async () => {
  const posts = [somePost(), somePost({ id: "next" }), somePost({ id: "last" })];
  const items = [someReply(), someReply({ id: "other" })];
  const change = show({ posts, replies: { ...replies, items } });

  change({ posts: posts.slice(1), replies: null });
  const takeTouches = (name: string) => screen.getAllByLabelText(name).map(takesTouches);
  expect(takeTouches("Block")).toEqual([false, false]);
  await pass(500);
  expect(takeTouches("Block")).toEqual([true, true]);

  change({ replies: { ...replies, items } });
  change({ replies: { ...replies, items: items.slice(1) } });
  expect(takeTouches("Report reply")).toEqual([false]);
  await pass(500);
  expect(takeTouches("Report reply")).toEqual([true]);
});

test("replies are read, gone on with and written, and the room hears of the typing", async () => {
  const change = show({ posts: [somePost()], replies: { ...replies, hasMore: true } });
  expect(screen.getByText("does it have seatbelts")).toBeOnTheScreen();
  await press("More replies");
  expect(replies.loadMore).toHaveBeenCalledTimes(1);

  const field = screen.getByLabelText("Your reply");
  fireEvent(field, "focus");
  expect(replies.onTyping).toHaveBeenLastCalledWith(true);
  fireEvent.changeText(field, "It has hope");
  expect(replies.type).toHaveBeenCalledWith("It has hope");
  fireEvent(field, "blur");
  expect(replies.onTyping).toHaveBeenLastCalledWith(false);
  expect(button("Send reply")).toBeDisabled();
  change({ replies: { ...replies, draft: "It has hope" } });
  await press("Send reply");
  expect(replies.send).toHaveBeenCalledTimes(1);
});

test("the newest reply stands next to the field that it was written in", () => {
  const items = ["Mine", "Later", "First"].map((body) => someReply({ id: body, body }));
  show({ posts: [somePost()], replies: { ...replies, items } });
  const said = screen.getAllByText(/^(Mine|Later|First)$/).map((line) => line.props.children);
  expect(said).toEqual(["First", "Later", "Mine"]);
});

test("only what has changed is drawn anew", () => {
  let drawn: string[] = [];
  const watched = (id: string, mark = id) =>
    Object.defineProperty(somePost({ id }), "body", {
      get: () => {
        drawn.push(mark);
        return mark;
      },
    });
  const posts = [watched("a"), watched("b"), watched("post")];
  const change = show({ posts });
  const drawnBy = (changes: Partial<RoomViewProps>) => {
    drawn = [];
    change(changes);
    return drawn;
  };
  expect(drawnBy({ composer: { ...composer, text: "H" } })).toEqual([]);
  expect(drawnBy({ posts: [posts[0], watched("b", "liked"), posts[2]] })).toEqual(["liked"]);
  expect(drawnBy({ replies })).toEqual(["b", "post"]);
  expect(drawnBy({ replies: { ...replies, draft: "H" } })).toEqual([]);
});
