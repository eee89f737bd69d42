import { render, renderHook, screen } from "@testing-library/react-native";
import { useFriendShares } from "../../curatorix/library/use-friend-shares";
import { useLibrary } from "../../curatorix/use-library";
import { useRooms } from "../../rooms/use-rooms";
import { listFinds } from "../../services/finds/finds-client";
import { createFriendShare } from "../../services/finds/friend-shares-client";
import { listRequests } from "../../services/friends/friends-client";
import { LONGEST_LAG_MS } from "../../services/http/just-told";
import {
  acceptRoomFriendInvite,
  declineRoomFriendInvite,
  inviteFriendToRoom,
  listRoomFriendInvites,
} from "../../services/rooms/room-invites-client";
import { createRoom, getRoom } from "../../services/rooms/rooms-client";
import { forgetAnswers } from "../../services/server-data/changes";
import { holdCalls, loseAnswer, startServer } from "../../services/testing";
import { button, pass, press, pull, takesTouches } from "../../ui/testing";
import { NoticesScreen } from "./NoticesScreen";
import { countUnread, useNotices } from "./use-notices";

const ROOMS = "/api/v1/finds/rooms";
const LISTS = [`${ROOMS}/notices`, "/api/v1/friends/notices", `${ROOMS}/friend-invites`];
const CAUGHT_UP = "You're all caught up. No unread pings.";

afterEach(forgetAnswers);

function start(email?: string) {
  const server = startServer(email);
  const ways = {
    onBack: jest.fn(),
    onOpenRoom: jest.fn(),
    onOpenFriends: jest.fn(),
    onOpenFriendProfile: jest.fn(),
    onOpenFind: jest.fn(),
    onOpenCuratorix: jest.fn(),
  };
  const open = async () => {
    const { unmount } = render(<NoticesScreen {...server.session} {...ways} />);
    await pass();
    return unmount;
  };
  /** What home says at its opening, before any answer, and with it. */
  const unreadAtHome = async () => {
    const home = renderHook(() => countUnread(useNotices(server.session)));
    const known = home.result.current;
    await pass();
    home.unmount();
    return [known, home.result.current];
  };
  const asked = () => server.controls.requests().map(({ method, path }) => `${method} ${path}`);
  return { ...server, ...ways, open, unreadAtHome, asked };
}

const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;

test("to open the notices is to read them, before they are asked for", async () => {
  const { open, unreadAtHome, asked } = start();
  expect(await unreadAtHome()).toEqual([0, 7]);
  const before = asked().length;
  const close = await open();
  const calls = asked().slice(before);
  expect(calls.filter((call) => !call.endsWith("/posts"))).toEqual([
    `POST ${ROOMS}/notices/read`,
    "POST /api/v1/friends/notices/read",
    ...LISTS.map((path) => `GET ${path}`),
  ]);
  expect(isShown("New note")).toBe(false);
  expect(button("Amma's sixtieth, shh. Diya Menon invited you")).toBeOnTheScreen();
  close();
  expect(await unreadAtHome()).toEqual([1, 1]);
});

test("home knows what was read even when the user has left before the answer", async () => {
  const { open, unreadAtHome } = start();
  await unreadAtHome();
  const answer = holdCalls("POST", "/notices/read");
  const close = await open();
  // What shows meanwhile reads as it will.
  expect(screen.getAllByText("Archived Note")).not.toHaveLength(0);
  expect(screen.queryAllByText("New note")).toHaveLength(0);
  close();
  expect(await unreadAtHome()).toEqual([7, 7]);
  answer();
  await pass();
  expect(await unreadAtHome()).toEqual([1, 1]);
});

test("opened without a network, they are read once there is one", async () => {
  const { controls, open, unreadAtHome } = start();
  for (const path of [`${ROOMS}/notices/read`, "/api/v1/friends/notices/read", ...LISTS]) {
    controls.answerNext({ path, status: 503, text: "", times: 2 });
  }
  const close = await open();
  expect(isShown("Could not load your notices")).toBe(true);
  await pass(7000);
  expect(isShown("Could not load your notices")).toBe(false);
  close();
  expect(await unreadAtHome()).toEqual([1, 1]);
});

test("what comes while they are open is new until it is opened", async () => {
  const { controls, open, onOpenRoom, unreadAtHome } = start();
  const close = await open();
  await pass(LONGEST_LAG_MS);
  controls.advanceTime(90_000);
  await pull();
  expect(isShown("New note")).toBe(true);
  controls.behave({ lagMs: 60_000 });
  await press("Hampi, long weekend. 1 new. Farhan Ali: Third salt. Just in case");
  expect(onOpenRoom).toHaveBeenCalledWith("room-joined");
  close();
  expect(await unreadAtHome()).toEqual([1, 1]);
});

describe("a server that fails", () => {
  const fail = (controls: ReturnType<typeof start>["controls"], path: string) =>
    controls.answerNext({ path, body: { detail: "Resting" } });

  test("takes nothing away, list by list", async () => {
    const { controls, open } = start();
    const close = await open();
    close();
    fail(controls, `${ROOMS}/room-joined/posts`);
    await open();
    expect(isShown("Diya Menon: so 10.39")).toBe(true);

    for (const path of LISTS) fail(controls, path);
    await pull();
    expect(isShown("Picture book people")).toBe(true);
    expect(isShown(/Zoya Khan accepted your request/)).toBe(true);
    expect(button("Later. Amma's sixtieth, shh")).toBeOnTheScreen();
    expect(screen.queryByRole("alert")).toBeNull();
  });

  test.each(LISTS)("is not taken for news when %s was never heard of", async (path) => {
    const { controls, open } = start("leo@kiru.example");
    fail(controls, path);
    await open();
    expect(screen.getByRole("alert")).toHaveTextContent("Could not load your notices");
    expect(isShown(CAUGHT_UP)).toBe(false);
    await press("Try again");
    expect(isShown(CAUGHT_UP)).toBe(true);
    expect(screen.queryByRole("alert")).toBeNull();
  });

  test("is not taken for no news by who had none before", async () => {
    const { controls, open, unreadAtHome } = start("leo@kiru.example");
    await unreadAtHome();
    for (const path of LISTS) fail(controls, path);
    await open();
    expect(screen.getByRole("alert")).toHaveTextContent("Could not load your notices");
    expect(isShown(CAUGHT_UP)).toBe(false);
  });
});

describe("an invite", () => {
  /** Asha has one from Zoya besides the one from Diya. */
  async function startInvited() {
    const app = start();
    const zoya = app.signIn("zoya@kiru.example");
    const { id } = await createRoom(zoya, {
      name: "Night train",
      description: "",
      collections: [],
    });
    await inviteFriendToRoom(zoya, id, "asha");
    const members = async () => (await getRoom(zoya, id)).members.map(({ name }) => name);
    const waiting = async () =>
      (await listRoomFriendInvites(app.session)).map(({ room_name }) => room_name);
    return { ...app, roomId: id, members, waiting };
  }
  const ACCEPT = "Night train. Zoya Khan invited you";

  test("that is accepted leads into the room, where the friend sees the user", async () => {
    const { session, open, onOpenRoom, roomId, members, unreadAtHome } = await startInvited();
    const rooms = renderHook(() => useRooms(session)).result;
    await open();
    await press(ACCEPT);
    expect(onOpenRoom.mock.calls).toEqual([[roomId]]);
    expect(await members()).toContain("Asha Menon");
    expect(rooms.current.items.map(({ name }) => name)).toContain("Night train");
    expect(await unreadAtHome()).toEqual([1, 1]);
  });

  test("is accepted or declined also when the answer is lost", async () => {
    const { open, onOpenRoom, roomId, waiting } = await startInvited();
    await open();
    loseAnswer("POST", "/accept");
    await press(ACCEPT);
    expect(onOpenRoom.mock.calls).toEqual([[roomId]]);
    loseAnswer("POST", "/decline");
    await press("Later. Amma's sixtieth, shh");
    expect(await waiting()).toEqual([]);
    expect(screen.queryByRole("button", { name: /^Later\. Amma's sixtieth/ })).toBeNull();
  });

  test("that was answered on another phone leads into the room, or goes", async () => {
    const { signIn, open, onOpenRoom, roomId } = await startInvited();
    await open();
    const otherPhone = signIn("asha@kiru.example");
    for (const { id, room_id } of await listRoomFriendInvites(otherPhone)) {
      await (room_id === roomId ? acceptRoomFriendInvite : declineRoomFriendInvite)(otherPhone, id);
    }
    await press(ACCEPT);
    expect(onOpenRoom.mock.calls).toEqual([[roomId]]);
    expect(screen.queryByRole("button", { name: /sixtieth/ })).toBeNull();
  });

  test("that is accepted late opens nothing over what the user does by then", async () => {
    const { session, open, onOpenRoom, members } = await startInvited();
    const rooms = renderHook(() => useRooms(session)).result;
    const close = await open();
    const answer = holdCalls("POST", "/accept");
    await press(ACCEPT);
    close();
    answer();
    await pass();
    expect(onOpenRoom).not.toHaveBeenCalled();
    expect(await members()).toContain("Asha Menon");
    expect(rooms.current.items.map(({ name }) => name)).toContain("Night train");
  });

  test("that is put off is declined for good, stays in its place, and moves no other", async () => {
    const { open, members, waiting } = await startInvited();
    await open();
    await press("Later. Night train");
    expect(await waiting()).toEqual(["Amma's sixtieth, shh"]);
    expect(await members()).toEqual(["You"]);
    expect(screen.queryByRole("button", { name: ACCEPT })).toBeNull();

    const next = button("Later. Amma's sixtieth, shh");
    expect(takesTouches(next)).toBe(true);
    expect(isShown("Declined")).toBe(true);
  });

  test("rests while its answer is on the way, and stays when that fails", async () => {
    const { controls, open, onOpenRoom, asked, waiting } = await startInvited();
    await open();
    const answer = holdCalls("POST", "/accept");
    controls.answerNext({ path: `${ROOMS}/friend-invites/friend-invite-1/accept`, status: 503 });
    const name = "Amma's sixtieth, shh. Diya Menon invited you";
    await press(name);
    expect(button(name)).toBeDisabled();
    expect(button("Later. Amma's sixtieth, shh")).toBeDisabled();
    expect(button(ACCEPT)).toBeEnabled();
    answer();
    await pass();
    expect(button(name)).toBeEnabled();
    expect(onOpenRoom).not.toHaveBeenCalled();
    expect(await waiting()).toHaveLength(2);
    expect(asked().filter((call) => call.endsWith("/accept"))).toHaveLength(1);
  });
});

const SHELF = { user_id: "asha", shelf_name: "Recipes" };

test("a friend's request that is put off waits on", async () => {
  const { session, open, onOpenFriends } = start();
  await open();
  await press("Later. Meher Irani");
  expect((await listRequests(session)).incoming_count).toBe(2);
  expect(isShown("Declined")).toBe(false);
  await press("Open. Meher Irani. sent a friend request");
  expect(onOpenFriends).toHaveBeenCalledWith("requests");
});

test("what a friend has shared is kept once, beside others, and offered again after a failure", async () => {
  const { controls, session, signIn, open, asked } = start();
  await createFriendShare(signIn("zoya@kiru.example"), SHELF);
  const library = async () => (await listFinds(session)).total;
  const owned = await library();
  const finds = renderHook(() => useLibrary(session)).result;
  const shares = renderHook(() => useFriendShares(session)).result;
  await open();
  controls.answerNext({ path: "/api/v1/finds/friend-shares/share-1/keep", status: 503 });
  await press("Keep. Diya Menon. sent you a save");
  expect(await library()).toBe(owned);

  const answer = holdCalls("POST", "/keep");
  await press("Keep. Diya Menon. sent you a save");
  expect(isShown("Saving…")).toBe(true);
  await press("Keep. Zoya Khan. sent you a shelf");
  answer();
  await pass();
  expect(asked().filter((call) => call.endsWith("/keep"))).toHaveLength(3);
  expect(await library()).toBeGreaterThan(owned + 1);
  expect(finds.current.answer?.total).toBe(await library());
  const offered = shares.current.answer?.items.map(({ sharer_name }) => sharer_name);
  expect(offered).toEqual(["Kabir Sethi"]);
  await pull();
  expect(button("Saved. Diya Menon. sent you a save")).toBeDisabled();
  expect(button("Saved. Zoya Khan. sent you a shelf")).toBeDisabled();
});

test.each([
  ["Zoya Khan. accepted your request", "onOpenFriendProfile", ["zoya"]],
  ["Meher Irani. sent a friend request", "onOpenFriends", ["requests"]],
  ["Diya Menon. sent you a save", "onOpenFind", [expect.stringMatching(/^[\da-f-]{36}$/)]],
  ["Zoya Khan. sent you a shelf", "onOpenCuratorix", []],
  ["Quiz night. Kabir Sethi: Les Quizérables", "onOpenRoom", ["quiz-night"]],
] as const)("%j leads on by %s", async (name, way, given) => {
  const app = start();
  await createFriendShare(app.signIn("zoya@kiru.example"), SHELF);
  await app.open();
  await press(name);
  expect(app[way].mock.calls).toEqual([given]);
});
