import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Share } from "react-native";
import { briefNews } from "../../platform/brief-news";
import { endSession } from "../../services/http/ended-sessions";
import type { Session } from "../../services/http/session";
import type { RoomDetail } from "../../services/rooms/room-records";
import { getRoom, joinPublicRoom, transferRoom } from "../../services/rooms/rooms-client";
import { holdCalls, startServer } from "../../services/testing";
import { button, pass, press, pressOn, tap } from "../../ui/testing";
import { readRoom, useRoom } from "../room/use-room";
import { RoomDetailsPage } from "./RoomDetailsPage";
import { removeRoomMember, setRoomMemberRole } from "./room-members-client";

const ROOMS = "/api/v1/finds/rooms";
/** Asha owns the first, runs the second with its owner, and is a guest in the third. */
const OWNED = "sketch-walks";
const MANAGED = "picture-book-people";
const JOINED = "sunday-kitchen";

const ways = {
  onBack: jest.fn(),
  onLeft: jest.fn(),
  onOpenCollection: jest.fn(),
  onOpenZone: jest.fn(),
};
beforeEach(() => ways.onLeft.mockClear());

interface OpenedRoomProps {
  session: Session;
  first: RoomDetail;
  /** In place of the one that the server knows. */
  role?: string;
}

/** Holds the room as its screen does. */
function OpenedRoom({ session, first, role }: OpenedRoomProps) {
  const room = useRoom(session, first.id).answer ?? first;
  return (
    <RoomDetailsPage
      {...ways}
      session={session}
      room={role ? { ...room, role } : room}
      reload={() => readRoom(session, first.id)}
      loadedPosts={3}
      liveZones={{ zones: [], isReady: true, error: "" }}
    />
  );
}

async function openRoom(roomId: string, role?: string) {
  const server = startServer();
  const first = await getRoom(server.session, roomId);
  const page = render(<OpenedRoom session={server.session} first={first} role={role} />);
  // A page that has just opened takes no touches.
  await pass(500);
  return { ...server, ...page, first };
}

const named = (name: string) => screen.queryAllByRole("button", { name }).length;
const alert = () => screen.getByRole("alert");

test.each([
  [OWNED, "Edit room", ["Save room", "Share link", "Delete room", "Make owner", "Remove"]],
  [MANAGED, "Picture book people", ["Leave", "Remove"]],
  [JOINED, "Sunday kitchen", ["Leave"]],
])("in %s the user finds what their role allows", async (roomId, title, allowed) => {
  await openRoom(roomId);
  expect(screen.getByRole("heading", { name: title })).toBeOnTheScreen();
  const controls = ["Save room", "Leave", "Share link", "Delete room", "Make owner", "Remove"];
  expect(controls.filter((name) => named(name) > 0).sort()).toEqual([...allowed].sort());
  for (const name of ["Invite link", "Mute room", "Add from friends"]) expect(named(name)).toBe(1);
});

test.each([
  ["Save room", "Only the owner of the room can do this."],
  ["Delete room", "Only the owner of the room can do this."],
  ["Make owner", "Only the owner of the room can do this."],
  ["Admin", "Only the owner of the room can do this."],
  ["Remove", "Only the owner and admins can do this."],
  ["Remove collection", "Only the owner of the room can do this."],
])("who lost the right to “%s” is told by the server, and nothing changes", async (name, words) => {
  const { controls, first } = await openRoom(JOINED, "owner");
  fireEvent.changeText(screen.getByLabelText("Room name"), "Mine");
  await pressOn(screen.getAllByRole("button", { name })[0]);
  await pass();
  expect(alert()).toHaveTextContent(words);
  const [sent] = controls.requests().filter(({ method }) => method !== "GET");
  expect(sent?.status).toBe(403);
  expect(ways.onLeft).not.toHaveBeenCalled();
  expect(named("Remove collection")).toBe(first.collections.length);
});

test.each(["Remove", "Make owner", "Remove collection"])(
  "“%s” whose answer was lost with the line isn't told as failed when it is pressed again",
  async (name) => {
    const { controls } = await openRoom(OWNED);
    const pressFirst = async () => {
      await pressOn(screen.getAllByRole("button", { name })[0]);
      await pass();
    };
    const calls = jest.mocked(globalThis.fetch);
    const reachServer = calls.getMockImplementation() ?? fetch;
    calls.mockImplementation(async (...call) => {
      await reachServer(...call);
      throw new TypeError("Network request failed");
    });
    await pressFirst();
    expect(screen.getAllByRole("alert")).not.toEqual([]);
    calls.mockImplementation(reachServer);
    await pressFirst();
    expect(screen.queryByRole("alert")).toBeNull();
    const sent = controls.requests().filter(({ method }) => method !== "GET");
    expect(new Set(sent.map(({ path }) => path)).size).toBe(1);
  },
);

test("who is removed stays in their place until the page closes, and the next is removed at once", async () => {
  const { controls, session, first, unmount } = await openRoom(OWNED);
  const remove = async () => {
    const [row] = screen.getAllByRole("button", { name: "Remove" });
    await pressOn(row);
    await pass();
  };
  await remove();
  await remove();
  const gone = first.members.slice(1, 3);
  const removed = controls.requests().filter(({ method }) => method === "DELETE");
  expect(removed.map(({ path }) => path)).toEqual(
    gone.map(({ user_id }) => `${ROOMS}/${OWNED}/members/${user_id}`),
  );
  expect(screen.getByText("20 members · owner")).toBeOnTheScreen();
  for (const { name } of gone) expect(screen.getByText(name)).toBeOnTheScreen();
  expect(screen.getAllByText("Removed")).toHaveLength(2);
  unmount();
  render(<OpenedRoom session={session} first={first} />);
  await pass();
  for (const { name } of gone) expect(screen.queryByText(name)).toBeNull();
});

test("a name that is being written outlives reloads, a detour and a failure", async () => {
  const { controls, session, first, unmount } = await openRoom(OWNED);
  const field = () => screen.getByLabelText("Room name");
  fireEvent.changeText(field(), "Sunday walks");
  await press("Invite link");
  expect(field().props.value).toBe("Sunday walks");
  unmount();
  render(<OpenedRoom session={session} first={first} />);
  expect(field().props.value).toBe("Sunday walks");
  expect(screen.getByText(/^Join me in Sketch walks/)).toBeOnTheScreen();

  controls.answerNext({ path: `${ROOMS}/${OWNED}`, method: "PATCH", text: "<p>Back soon</p>" });
  await press("Save room");
  expect(alert()).toHaveTextContent("Could not save");
  expect(field().props.value).toBe("Sunday walks");
  await press("Save room");
  expect(screen.queryByRole("alert")).toBeNull();
  expect((await getRoom(session, OWNED)).name).toBe("Sunday walks");
});

test("the next user of the phone doesn't read that the last one's room was saved", async () => {
  const { session, unmount } = await openRoom(OWNED);
  fireEvent.changeText(screen.getByLabelText("Room name"), "Sunday walks");
  const letGo = holdCalls("PATCH", `${ROOMS}/${OWNED}`);
  await press("Save room");
  unmount();
  endSession(session);
  letGo();
  await pass();
  expect((await getRoom(session, OWNED)).name).toBe("Sunday walks");
  expect(briefNews.get()).toBeNull();
});

test("a name that was left by the page's own back button is forgotten", async () => {
  const { session, first, unmount } = await openRoom(OWNED);
  fireEvent.changeText(screen.getByLabelText("Room name"), "Sund");
  await press("Back");
  expect(ways.onBack).toHaveBeenCalledTimes(1);
  unmount();
  render(<OpenedRoom session={session} first={first} />);
  await pass();
  expect(screen.getByLabelText("Room name").props.value).toBe(first.name);
});

test("a name that something else interrupted is there still, and is saved as it shows", async () => {
  const { controls, session, first, unmount } = await openRoom(OWNED);
  fireEvent.changeText(screen.getByLabelText("Room name"), "Sunday sketches");
  unmount();
  render(<OpenedRoom session={session} first={first} />);
  await pass(500);
  fireEvent.changeText(screen.getByLabelText("Description"), "Bring a stool.");
  expect(screen.getByLabelText("Room name").props.value).toBe("Sunday sketches");
  await press("Save room");
  const saved = controls.requests().filter(({ method }) => method === "PATCH");
  expect(saved.map(({ body }) => body)).toEqual([
    { name: "Sunday sketches", description: "Bring a stool." },
  ]);
  await press("Back");
  expect((await getRoom(session, OWNED)).name).toBe("Sunday sketches");
});

test("a share sheet that is waved away is no failure, and the invite can be taken back", async () => {
  await openRoom(OWNED);
  jest.spyOn(Share, "share").mockRejectedValueOnce(new Error("User dismissed it"));
  await press("Share link");
  expect(Share.share).toHaveBeenCalledWith(
    expect.objectContaining({ title: "Sketch walks", message: expect.stringMatching(/^Join me/) }),
  );
  expect(screen.queryByRole("alert")).toBeNull();
  await press("Revoke invite");
  expect(named("Revoke invite")).toBe(0);
  expect(screen.queryByText(/^Join me/)).toBeNull();

  jest.spyOn(Share, "share").mockRejectedValueOnce(new Error(""));
  await press("Share link");
  expect(alert()).toHaveTextContent("Could not share");
});

test("who hands the room over may leave it", async () => {
  await openRoom(OWNED);
  await press("Mute room");
  tap(button("Unmute room"));
  await pass(500);
  expect(screen.getByText("22 members · Muted · owner")).toBeOnTheScreen();
  await pressOn(screen.getAllByRole("button", { name: "Make owner" })[0]);
  await pass(500);
  expect(screen.getByRole("heading", { name: "Sketch walks" })).toBeOnTheScreen();
  expect(named("Make owner")).toBe(0);
  await press("Leave");
  expect(ways.onLeft).toHaveBeenCalledTimes(1);
});

test("an admin who removes themselves has left", async () => {
  await openRoom(MANAGED);
  for (const [name, times] of [
    ["Diya Menon", 0],
    ["You", 1],
  ] as const) {
    await pressOn(screen.getByHintText(name));
    await pass(500);
    expect(ways.onLeft).toHaveBeenCalledTimes(times);
  }
});

test("who is refused what they could do before sees what they may do now", async () => {
  const { signIn } = await openRoom(OWNED);
  await transferRoom(signIn("asha@kiru.example"), OWNED, "yuki");
  await press("Delete room");
  expect(alert()).toHaveTextContent("Only the owner of the room can do this.");
  expect(named("Delete room")).toBe(0);
  expect(named("Leave")).toBe(1);
});

test("a room that is hours old opens with what the user may do now", async () => {
  const { session, first, unmount } = await openRoom(OWNED);
  unmount();
  await transferRoom(session, OWNED, "yuki");
  render(<OpenedRoom session={session} first={first} />);
  await pass(500);
  expect(screen.getByText("22 members · admin")).toBeOnTheScreen();
  expect(named("Make owner")).toBe(0);
});

test("the open page follows what its user may do", async () => {
  const { session, signIn, unmount } = await openRoom(OWNED);
  unmount();
  const guest = signIn("zoya@kiru.example");
  render(<OpenedRoom session={guest} first={await joinPublicRoom(guest, OWNED)} />);
  for (const [role, manages] of [
    ["admin", true],
    ["member", false],
  ] as const) {
    await act(() => setRoomMemberRole(session, OWNED, "zoya", role));
    await pass(5000);
    await pass(500);
    expect(named("Remove") > 0).toBe(manages);
  }
});

test("who is removed by another admin leaves the open list of people", async () => {
  const { signIn } = await openRoom(OWNED);
  expect(screen.getByText("Meher Irani")).toBeOnTheScreen();
  const otherPhone = signIn("asha@kiru.example");
  await act(() => removeRoomMember(otherPhone, OWNED, "meher"));
  await pass(5000);
  await pass(500);
  expect(screen.queryByText("Meher Irani")).toBeNull();
});

test("friends who aren't members can be invited, each once", async () => {
  const { controls } = await openRoom(OWNED);
  await press("Add from friends");
  expect(screen.getByText("@kabir_outdoors")).toBeOnTheScreen();
  // A friend, but listed among the members.
  expect(screen.queryByText("@diya_menon")).toBeNull();
  const friends = screen.getAllByLabelText("Invite");
  // One after the other, without a pause.
  for (const _friend of friends) await pressOn(screen.getAllByLabelText("Invite")[0]);
  await pass();
  expect(screen.getAllByText("Invited")).toHaveLength(friends.length);
  await press("Close");
  await press("Add from friends");
  expect(screen.getByText("No friends left to invite.")).toBeOnTheScreen();
  const invited = controls.requests().filter(({ path }) => path.endsWith("/friend-invites"));
  expect(new Set(invited.map(({ body }) => JSON.stringify(body))).size).toBe(invited.length);
});

test("who was invited to one room can be invited to the next", async () => {
  const { session, unmount } = await openRoom(OWNED);
  const inviteKabir = async () => {
    await press("Add from friends");
    await pressOn(screen.getByHintText("Kabir Sethi"));
    await pass();
    expect(screen.getByText("Invited")).toBeOnTheScreen();
  };
  await inviteKabir();
  unmount();
  render(<OpenedRoom session={session} first={await getRoom(session, MANAGED)} />);
  await pass(500);
  await inviteKabir();
});

test("more people come when asked for, and a page that fails can be asked for again", async () => {
  const { controls } = await openRoom(OWNED);
  controls.answerNext({ path: `${ROOMS}/${OWNED}/members`, text: "null" });
  await press("Load more people");
  expect(alert()).toHaveTextContent("Could not load people");
  await press("Load more people");
  expect(screen.queryByRole("alert")).toBeNull();
  expect(named("Load more people")).toBe(0);
});
