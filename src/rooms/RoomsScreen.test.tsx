/*
 * Tests the rooms area as its user meets it: the whole RoomsScreen is rendered against a test
 * server, buttons are pressed, and the page or question that shows is read back. `open` sets up
 * server, screen and mocks, and returns `ask`, which renders again with other props as a link or a
 * notice would, and `calls`, which counts requests. Time moves by `pass`, so late answers and
 * retries are played through step by step. Failures, delays and lost answers are set up before the
 * press that meets them.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ComponentType } from "react";
import { CuratorixScreen } from "../curatorix/CuratorixScreen";
import { forgetKept } from "../services/kept";
import { createRoomInvite } from "../services/rooms/room-invites-client";
import { createRoomPost } from "../services/rooms/room-posts-client";
import { joinPublicRoom } from "../services/rooms/rooms-client";
import { forgetAnswers } from "../services/server-data/changes";
import { holdCalls, loseAnswer, startServer } from "../services/testing";
import { button, pass, press, pressBack, tap } from "../ui/testing";
import { ComposeRoom } from "./compose/ComposeRoom";
import { RoomsScreen, type RoomsScreenProps } from "./RoomsScreen";
import { RoomScreen } from "./room/RoomScreen";

const ROOMS = "/api/v1/finds/rooms";
const JOINED = "room-joined";
const OTHER = "slow-bicycles";

// What these two forget is shared by all tests of the file, so without them a test could begin
// with what the one before had loaded.
beforeEach(() => {
  forgetAnswers();
  forgetKept();
});

async function open(props: Partial<RoomsScreenProps> = {}) {
  const { session, signIn, controls } = startServer();
  const ways = { onBack: jest.fn(), onOpenFind: jest.fn(), onChrome: jest.fn() };
  // `next` takes the place of the first props and isn't merged with them: `ask` with a
  // `startRoomId` drops whatever `open` was given. Session and mocks stay the same, so the screen
  // is updated and not mounted anew.
  const drawn = (next = props) => <RoomsScreen {...session} {...ways} {...next} />;
  render(drawn());
  await pass();
  const ask = async (next: Partial<RoomsScreenProps>) => {
    screen.rerender(drawn(next));
    await pass();
  };
  // Counts since the server began, so a test compares totals or takes a count beforehand. The path
  // is matched by its end: "/finds" doesn't count a request for "/api/v1/finds/rooms".
  const calls = (method: string, end: string) =>
    controls.requests().filter((call) => call.method === method && call.path.endsWith(end)).length;
  return { session, signIn, controls, calls, ask, ...ways };
}

/** What the page of that kind was given, if it shows. */
function given<Props>(Page: ComponentType<Props>): Props | undefined {
  // Looks in the tree and takes the last match; with no such page drawn the answer is `undefined`,
  // which is also how `openRoomId` says that no room is open.
  return screen.UNSAFE_queryAllByType(Page).at(-1)?.props;
}
const openRoomId = () => given(RoomScreen)?.roomId;
async function leaveRoom() {
  // Calls the `onBack` that the room was given, whatever its own button looks like. With no room
  // open nothing happens.
  act(() => given(RoomScreen)?.onBack());
  await pass();
}
const showsHub = () => screen.queryByRole("button", { name: "Create a room" }) !== null;
const asksToJoin = () => screen.queryByText("Join this room") !== null;

test("a room of the user's opens at once, another only when they join it", async () => {
  const { controls, calls, onChrome, onBack } = await open();
  // The bar shows on the hub, not in a room, and further down not under the question to join
  // either, though the hub is still the top page there.
  expect(onChrome).toHaveBeenLastCalledWith(true);
  await press("Hampi, long weekend");
  expect(openRoomId()).toBe(JOINED);
  expect(onChrome).toHaveBeenLastCalledWith(false);
  await leaveRoom();

  // Refuses the first join only: the message shows and the question stays, so the user can try
  // again from it.
  controls.answerNext({ path: `${ROOMS}/${OTHER}/join`, status: 503, body: { detail: "Later" } });
  await press("Slow bicycles");
  expect(onChrome).toHaveBeenLastCalledWith(false);
  await press("Join");
  expect(screen.getByRole("alert")).toHaveTextContent("Later");
  await pass(500);

  // Holds the answer back, so that the second tap and the way back both come while the request is
  // under way. Neither may close the question or send another.
  const answer = holdCalls("POST", "/join");
  const join = button("Join");
  tap(join);
  tap(join);
  await pressBack();
  expect(button("Join")).toBeDisabled();
  answer();
  await pass();
  expect(openRoomId()).toBe(OTHER);
  // One refused and one held; the second tap added none.
  expect(calls("POST", "/join")).toBe(2);

  await leaveRoom();
  // The list knows by now.
  await press("Slow bicycles");
  expect(openRoomId()).toBe(OTHER);
  await leaveRoom();
  // With only the hub left on the stack, the way back leaves the rooms through the screen's own
  // `onBack`.
  await press("Go Back");
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("who has joined a room is let in, also when the answer was lost", async () => {
  const { calls } = await open();
  await press("Slow bicycles");
  // The join reaches the server but its answer doesn't come back. The room has to open all the
  // same, and without a second POST.
  loseAnswer("POST", "/join");
  await press("Join");
  expect(openRoomId()).toBe(OTHER);
  expect(calls("POST", "/join")).toBe(1);
});

describe("a room that the rooms are opened for", () => {
  test("shows before the server has said whose it is", async () => {
    const { controls, ask } = await open();
    // The room shows during the second that the preview takes. The preview then tells that the
    // user hasn't joined, so the room gives way to the hub with the question over it.
    controls.answerNext({ path: `${ROOMS}/${OTHER}/preview`, delayMs: 1000 });
    await ask({ startRoomId: OTHER });
    expect(openRoomId()).toBe(OTHER);
    await pass(1000);
    expect(showsHub() && asksToJoin()).toBe(true);
  });

  test("waits for the network with its user, and is then opened, or to be joined", async () => {
    // Both rooms begin alike, open and with an alert. Once the network is back, the joined one
    // stays open and the other turns into the question to join.
    for (const id of [JOINED, OTHER]) {
      const { controls, ask } = await open();
      // Each of the two reads fails twice, so one retry isn't enough; the ten seconds below leave
      // time for the next.
      for (const path of [`${ROOMS}/${id}/preview`, `${ROOMS}/${id}`]) {
        controls.answerNext({ path, method: "GET", status: 503, text: "", times: 2 });
      }
      await ask({ startRoomId: id });
      expect(openRoomId()).toBe(id);
      expect(screen.getByRole("alert")).toBeOnTheScreen();
      await pass(10_000);
      expect(screen.queryByRole("alert")).toBeNull();
      expect([openRoomId(), asksToJoin()]).toEqual(id === JOINED ? [id, false] : [undefined, true]);
      // The loop opens a second screen within the same test, so the first has to go by hand.
      screen.unmount();
    }
  });

  test("gives way to the others when it is gone, also if it was open before", async () => {
    const { controls, ask } = await open();
    await press("Hampi, long weekend");
    await leaveRoom();
    // The room was open a moment ago, so the app may still hold it; the 404 has to count for more
    // than that.
    for (const path of [`${ROOMS}/${JOINED}/preview`, `${ROOMS}/${JOINED}`]) {
      controls.answerNext({ path, status: 404, body: { detail: "Gone" } });
    }
    await ask({ startRoomId: JOINED });
    expect(showsHub()).toBe(true);
    expect(screen.getByRole("alert")).toHaveTextContent("Gone");
  });

  test("isn't disturbed when a notice asks for it again", async () => {
    const { ask } = await open();
    await press("Hampi, long weekend");
    const shown = screen.UNSAFE_getByType(RoomScreen);
    await ask({ startRoomId: JOINED, askedAt: 1 });
    // The same instance means that the room wasn't mounted anew, which would have lost what was
    // typed or scrolled in it.
    expect(screen.UNSAFE_getByType(RoomScreen)).toBe(shown);
    // One step back reaches the hub, so the second request didn't put the room on the stack twice.
    await leaveRoom();
    expect(showsHub()).toBe(true);
  });

  test("comes out from under its own private zones", async () => {
    const { ask } = await open();
    await press("Hampi, long weekend");
    await press("Create a private zone");
    const field = () => screen.queryByLabelText("Message");
    // The message field belongs to the room, so its absence tells that the zone page has taken
    // over. Asking for the room again has to bring it back.
    expect(field()).toBeNull();
    await ask({ startRoomId: JOINED, askedAt: 1 });
    expect(field()).toBeOnTheScreen();
  });
});

describe("an invite", () => {
  async function invited() {
    const opened = await open();
    // A second account joins and makes the invite, so the user of the app is still a stranger to
    // the room when they follow it.
    const member = opened.signIn("zoya@kiru.example");
    await joinPublicRoom(member, OTHER);
    const { token } = await createRoomInvite(member, OTHER);
    return { ...opened, startInvite: `kiru://join/${token}` };
  }

  test("can be followed again after Cancel, and lets the user in", async () => {
    const { ask, calls, startInvite } = await invited();
    await ask({ startInvite, askedAt: 1 });
    await press("Cancel");
    expect(asksToJoin()).toBe(false);
    // The link is the same as before; only `askedAt` has gone from 1 to 2, and that has to be
    // enough to count as a new request.
    await ask({ startInvite, askedAt: 2 });
    await press("Join");
    expect(openRoomId()).toBe(OTHER);
    // The invite was used, not the plain join, and the question that was cancelled sent nothing.
    expect(calls("POST", "/accept")).toBe(1);
  });

  test("waits for the network, unless its user has moved on", async () => {
    const { ask, controls, startInvite } = await invited();
    const path = `${ROOMS}/invites/${startInvite.split("/").at(-1)}`;
    // The first read of the invite fails: an alert and no question. Three seconds later a retry
    // has got through, and it is the other way round.
    controls.answerNext({ path, method: "GET", status: 503, text: "" });
    await ask({ startInvite, askedAt: 1 });
    expect([asksToJoin(), screen.queryAllByRole("alert").length]).toEqual([false, 1]);
    await pass(3000);
    expect([asksToJoin(), screen.queryAllByRole("alert").length]).toEqual([true, 0]);
    await press("Cancel");

    // The same failure, but now the user opens a room and leaves it before the retry is due. That
    // drops the invite, even though the hub is showing again.
    controls.answerNext({ path, method: "GET", status: 503, text: "" });
    await ask({ startInvite, askedAt: 2 });
    await press("Hampi, long weekend");
    await leaveRoom();
    await pass(3000);
    expect(asksToJoin()).toBe(false);
  });

  test("waits until the user has left the room that they have opened meanwhile", async () => {
    const { ask, controls, startInvite } = await invited();
    const path = `${ROOMS}/invites/${startInvite.split("/").at(-1)}`;
    // Here the answer is only late, not failed. Opening a room meanwhile doesn't drop the invite:
    // the question is kept back until the hub shows.
    controls.answerNext({ path, delayMs: 2000 });
    await ask({ startInvite, askedAt: 1 });
    await press("Hampi, long weekend");
    await pass(2000);
    expect(openRoomId()).toBe(JOINED);
    expect(asksToJoin()).toBe(false);
    await leaveRoom();
    expect(asksToJoin()).toBe(true);
  });
});

test("back from the choice of finds leads to the new room, however it is pressed", async () => {
  const { onBack } = await open();
  await press("Create a room");
  act(() => given(ComposeRoom)?.onViewAll());
  // The picker's own way back takes just its page off the stack. This is the other way, and it has
  // to end the same: picker gone, new room still there, rooms not left.
  await pressBack();
  expect(given(CuratorixScreen)).toBeUndefined();
  expect(given(ComposeRoom)).toBeDefined();
  expect(onBack).not.toHaveBeenCalled();
});

test("a second tap on the way back from the search doesn't leave the rooms too", async () => {
  const { onBack } = await open();
  await press(/^Search rooms/);
  await press("Go back");
  await pass(260);
  // "Go back" was the search's button, "Go Back" is the hub's. A hasty second tap lands on the one
  // that has appeared, and mustn't count; the later press does.
  tap(button("Go Back"));
  expect(onBack).not.toHaveBeenCalled();
  await press("Go Back");
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("a link that leads away from a new room takes away nothing that was typed", async () => {
  const { ask } = await open();
  await press("Create a room");
  fireEvent.changeText(screen.getByLabelText("Room name"), "Night trains");
  // Even an invite that nobody knows leads away from the form. The name survives because the draft
  // is held above the pages, not in the form.
  await ask({ startInvite: "unknown", askedAt: 1 });
  await press("Create a room");
  expect(screen.getByLabelText("Room name").props.value).toBe("Night trains");
});

test("what is recent is asked for while the first page shows, and when it is back", async () => {
  const { calls } = await open();
  const asked = () => [calls("GET", "/recent-shares"), calls("GET", "/zones/recent/")];
  await pass(8000);
  // Two reads of each kind in the first stretch on the hub, none during twenty seconds in a room,
  // and one more on the return.
  expect(asked()).toEqual([2, 2]);
  await press("Hampi, long weekend");
  await pass(20_000);
  expect(asked()).toEqual([2, 2]);
  await leaveRoom();
  expect(asked()).toEqual([3, 3]);
});

test("what is said in a room has the shelves read anew only for whoever makes a room of them", async () => {
  const { session, calls } = await open();
  // Visits the form once, so that the shelves have been read and there is something to read anew.
  await press("Create a room");
  await pressBack();
  const before = calls("GET", "/finds");
  await press("Hampi, long weekend");
  await createRoomPost(session, JOINED, { text: "Train or bus?" });
  await pass(20_000);
  expect(calls("GET", "/finds")).toBe(before);
  await leaveRoom();
  await press("Create a room");
  // The post made the shelves out of date, but they are read again only now, with the form on top.
  expect(calls("GET", "/finds")).toBe(before + 1);
});

test("who wants to play is asked in which of their rooms first, and only once", async () => {
  await open({ start: "quick" });
  expect(screen.getByText("Start a private game")).toBeOnTheScreen();
  // The user hasn't joined this room, so it isn't offered for a game; the choice of rooms on the
  // zone page leaves it out as well.
  expect(screen.queryByRole("button", { name: /private zone in Slow bicycles/ })).toBeNull();
  await press("Create a private zone in Quiz night");
  expect(screen.getByRole("heading", { name: "Private zone" })).toBeOnTheScreen();
  expect(screen.getByRole("radio", { name: "Quiz night" })).toBeOnTheScreen();
  expect(screen.queryByRole("radio", { name: "Slow bicycles" })).toBeNull();
  await pass(1000);
  await pressBack();
  await pass(1000);
  expect(button("Create a private zone")).toBeOnTheScreen();
  // The hub asks only while the last move was forward, and the step back has ended that.
  expect(screen.queryByText("Start a private game")).toBeNull();
});

test("who has just joined a room isn't asked to join it where the server's reads are behind", async () => {
  const { session, controls, ask } = await open();
  // Reads lag three seconds behind writes, so at first the server still answers as if the user
  // hadn't joined. The six checks, a second apart, cover the lag and the time after it.
  controls.behave({ lagMs: 3000 });
  await joinPublicRoom(session, OTHER);
  await ask({ startRoomId: OTHER });
  for (let second = 0; second < 6; second += 1) {
    await pass(1000);
    expect([openRoomId(), asksToJoin()]).toEqual([OTHER, false]);
  }
});
