import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useEffect, useState } from "react";
import { PermissionsAndroid } from "react-native";
import type { LiveSight } from "../../../platform/live-video/live-room.types";
import type { Session } from "../../../services/http/session";
import { joinPublicRoom } from "../../../services/rooms/rooms-client";
import { holdCalls, startServer } from "../../../services/testing";
import { OnScreen } from "../../../ui/on-screen";
import { button, pass, press, pressBack, takesTouches } from "../../../ui/testing";
import { acceptOffer, sendOffer } from "../../core/clients/zone-fights-client";
import {
  createZone,
  handHost,
  joinZone,
  leaveZone,
  loadZone,
  type PrivateZone,
  setSpeaker,
} from "../../core/clients/zones-client";
import { createLiveRecord } from "../../core/live/live-record";
import { useFightNews } from "../fight/use-fight-news";
import { useZoneFights } from "../fight/use-zone-fights";
import { ZoneLive } from "./ZoneLive";

let mockIsActive = true;
const mockListeners = new Set<(isActive: boolean) => void>();
jest.mock("../../../platform/app-life/app-state", () => ({
  isAppActive: () => mockIsActive,
  isAppFocused: () => true,
  onAppFocus: () => () => {},
  onAppActive: (hear: (isActive: boolean) => void) => {
    mockListeners.add(hear);
    return () => mockListeners.delete(hear);
  },
}));
const turnApp = (isActive: boolean) =>
  act(() => {
    mockIsActive = isActive;
    for (const hear of [...mockListeners]) hear(isActive);
  });

jest.mock("../../../platform/live-video/live-sound", () => ({
  holdLiveSound: () => () => {},
  settleLiveSound: async () => {},
}));
const mockSent = new Set<string>();
const mockLeave = jest.fn(() => mockSent.clear());
jest.mock("../../../platform/live-video/live-room", () => ({
  async createLiveRoom() {
    const { createStore } = jest.requireActual("../../../platform/store");
    const sight = createStore({
      isJoined: false,
      canPublish: true,
      canHear: true,
      cameras: [],
      openMics: new Set(),
    } satisfies LiveSight);
    return {
      sight,
      connect: async () => sight.change({ isJoined: true }),
      hear: async () => {},
      leave: () => mockLeave(),
      open: async (source: string) => ({
        isSent: () => mockSent.has(source),
        publish: async () => void mockSent.add(source),
        turn: async () => {},
        stop: () => mockSent.delete(source),
        drop: async () => void mockSent.delete(source),
      }),
    };
  },
}));

const { session: asha, signIn, controls } = startServer();
const zoya = signIn("zoya@kiru.example");
const onLeave = jest.fn();
const onZone = jest.fn();
const grant = jest.spyOn(PermissionsAndroid, "check");

beforeEach(() => {
  jest.clearAllMocks();
  mockIsActive = true;
  grant.mockResolvedValue(true);
});

const ROOM = "sunday-kitchen";

interface VisitProps {
  session: Session;
  entered: PrivateZone;
  startMic: boolean;
}

/** Holds the zone, as who opens it does. */
function Visit({ session, entered, startMic }: VisitProps) {
  const { id } = entered;
  const [opened] = useState(() => createLiveRecord(entered, () => loadZone(session, id)));
  useEffect(() => opened.record.subscribe(() => onZone(opened.record.get())), [opened]);
  const live = useZoneFights(session, id, true);
  const news = useFightNews(live.fights);
  return (
    <ZoneLive
      {...{ session, opened, live, news, startMic, onLeave }}
      error=""
      busy=""
      onGiveHost={({ user_id }) => opened.change(() => handHost(session, id, user_id))}
    />
  );
}

/** A zone that Asha has opened and Zoya has entered, as one of them sees it. */
async function open(session = asha, startMic = false) {
  const { id } = await createZone(asha, ROOM, "Two friends");
  await joinZone(zoya, id);
  const entered = await loadZone(session, id);
  const drawn = (isOnScreen: boolean) => (
    <OnScreen value={isOnScreen}>
      <Visit {...{ session, entered, startMic }} />
    </OnScreen>
  );
  const { unmount, rerender } = render(drawn(true));
  await pass();
  return {
    id,
    path: `/api/v1/battlezone/zones/${id}/`,
    close: unmount,
    show: (isOnScreen: boolean) => rerender(drawn(isOnScreen)),
  };
}

const leaves = () =>
  controls
    .requests()
    .filter(({ path }) => path.endsWith("/leave/"))
    .map(({ query }) => query.away);

test("the last host names another before leaving, unless the zone is out of reach", async () => {
  const { path } = await open();
  for (const leave of screen.getAllByRole("button", { name: "Leave room" })) {
    expect(leave).toBeDisabled();
  }
  await pass(3000);
  await pressBack();
  expect(onLeave).not.toHaveBeenCalled();
  expect(screen.getByText("Name a host, then you can leave.")).toBeOnTheScreen();

  controls.answerNext({ path, method: "GET", text: "<html>login</html>" });
  await pass(4000);
  expect(screen.getByLabelText("Zoya Khan, Listener")).toBeOnTheScreen();
  await pressBack();
  expect(onLeave).toHaveBeenCalledTimes(1);

  await pass(4000);
  await pressBack();
  expect(onLeave).toHaveBeenCalledTimes(1);

  // What was read before she became one doesn't take it back.
  const headers = { Authorization: `Bearer ${asha.deviceKey}` };
  const body = await (await fetch(`${asha.apiBaseUrl}${path}`, { headers })).json();
  controls.answerNext({ path, method: "GET", body, delayMs: 1000 });
  await pass(4000);
  await press("Make Zoya Khan a host");
  await pass(1000);
  expect(screen.getByLabelText("Zoya Khan, Host")).toBeOnTheScreen();
  await pressBack();
  expect(onLeave).toHaveBeenCalledTimes(2);
});

test("a host gives the microphone and takes it back, and hears when that fails", async () => {
  const { path } = await open();
  await press("Give Zoya Khan the mic");
  await pass(500);
  expect(onZone).toHaveBeenCalledTimes(1);
  controls.answerNext({
    path: `${path}speaker/`,
    status: 400,
    body: { detail: "She is singing." },
  });
  await press("Take Zoya Khan's mic");
  expect(screen.getByRole("alert")).toHaveTextContent("She is singing.");
  await press("Take Zoya Khan's mic");
  expect(button("Give Zoya Khan the mic")).toBeOnTheScreen();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a host's microphone is theirs, and several are given at once", async () => {
  const { id } = await open();
  const mina = signIn("mina@kiru.example");
  await joinPublicRoom(mina, ROOM);
  await joinZone(mina, id);
  await pass(4000);
  const answer = holdCalls("POST", "/speaker/");
  await press("Give Zoya Khan the mic");
  await press("Give Member the mic");
  answer();
  await pass(500);
  expect(button("Take Member's mic")).toBeEnabled();
  await press("Make Zoya Khan a host");
  expect(screen.getByLabelText("Zoya Khan, Host, speaker")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: /Zoya Khan.* mic/ })).toBeNull();
});

test("a microphone that was given without an answer is given", async () => {
  const { path } = await open();
  controls.answerNext({ path: `${path}speaker/`, status: 504, text: "", acts: true });
  await press("Give Zoya Khan the mic");
  await pass(500);
  expect(button("Take Zoya Khan's mic")).toBeEnabled();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a refused role is told beside a line that couldn't be sent", async () => {
  const { path } = await open();
  const refuse = (end: string, detail: string) =>
    controls.answerNext({ path: path + end, method: "POST", status: 400, body: { detail } });
  refuse("chat/", "Too many lines.");
  fireEvent.changeText(screen.getByLabelText("Zone message"), "Ready?");
  await press("Send message");
  refuse("speaker/", "She is singing.");
  await press("Give Zoya Khan the mic");
  expect(screen.getByText("Too many lines.")).toBeOnTheScreen();
  expect(screen.getByText("She is singing.")).toBeOnTheScreen();
});

test("who becomes a speaker opens the microphone themselves, and loses it with the role", async () => {
  const { id } = await open(zoya, true);
  expect(screen.queryByRole("button", { name: /your mic/ })).toBeNull();
  await setSpeaker(asha, id, "zoya", true);
  await pass(4000);
  expect([...mockSent]).toEqual([]);
  await press("Turn your mic on");
  expect([...mockSent]).toEqual(["microphone"]);
  await setSpeaker(asha, id, "zoya", false);
  await pass(4000);
  expect([...mockSent]).toEqual([]);
});

/** Zoya challenges Asha, who accepts. */
async function agreeOnFight(id: string) {
  const { outgoing } = await sendOffer(zoya, id, "asha", 1);
  await acceptOffer(asha, id, outgoing?.id ?? "");
}

async function beginFight(id: string) {
  await agreeOnFight(id);
  await pass(4000);
}

test("who fights is seen, and their stake taken, until the fight is over", async () => {
  const { id } = await open();
  await beginFight(id);
  expect([...mockSent]).toEqual(["camera"]);
  expect(screen.getByLabelText("49 pulses")).toBeOnTheScreen();
  expect(screen.queryByLabelText("Zoya Khan, Listener")).toBeNull();
  await leaveZone(zoya, id);
  await pass(1000);
  expect([...mockSent]).toEqual([]);
  expect(screen.getByLabelText("51 pulses")).toBeOnTheScreen();
  expect(screen.getByLabelText("Asha Menon, Host")).toBeOnTheScreen();
});

test("nobody turns their camera by a press that was meant for who stood there before the fight", async () => {
  const { id } = await open();
  await agreeOnFight(id);
  const turn = () => screen.queryByRole("button", { name: "Switch to the back camera" });
  for (let tenth = 0; tenth < 50 && !turn(); tenth += 1) await pass(100);
  expect(takesTouches(turn())).toBe(false);
  await pass(500);
  expect(takesTouches(turn())).toBe(true);
});

test("nobody is made a host by a press that was meant for a fight that is called off", async () => {
  const { id } = await open();
  await beginFight(id);
  const people = () => screen.queryByRole("button", { name: "Make Zoya Khan a host" });
  // Neither of them presses ready.
  for (let second = 0; second < 30 && !people(); second += 1) {
    controls.advanceTime(1000);
    await loadZone(zoya, id);
    await pass(1000);
  }
  expect(people()).toBeOnTheScreen();
  expect(takesTouches(people())).toBe(false);
  await pass(500);
  expect(takesTouches(people())).toBe(true);
});

test("a host can leave their own fight, whose pictures hide who could be named", async () => {
  const { id } = await open();
  await beginFight(id);
  expect(screen.queryByText("Name a host, then you can leave.")).toBeNull();
  await pressBack();
  expect(onLeave).toHaveBeenCalledTimes(1);
});

// Letters are twice as large in tests, which leaves little room.
test("a fight leaves one row for the chat on a short screen, and the rest opens from it", async () => {
  const { id } = await open();
  await beginFight(id);
  expect(screen.queryByLabelText("Zone message")).toBeNull();
  await press("Open chat");
  await pass(500);
  fireEvent.changeText(screen.getByLabelText("Zone message"), "Ready?");
  await press("Send message");
  await press("Close");
  expect(button("Latest from Asha Menon. Ready?. Open chat.")).toBeOnTheScreen();
});

test.each([
  [60_000, ["microphone"], true],
  [600_000, [], false],
])(
  "who comes back after %i ms elsewhere sends %j, and is inside: %s",
  async (away, sent, isInside) => {
    const { show } = await open();
    await press("Turn your mic on");
    expect([...mockSent]).toEqual(["microphone"]);
    show(false);
    expect([...mockSent]).toEqual([]);
    await pass(away);
    onZone.mockClear();
    // The server has kept their place.
    show(true);
    await pass(1000);
    expect([...mockSent]).toEqual(sent);
    const inside = onZone.mock.lastCall?.[0].you_are_inside ?? true;
    expect(inside).toBe(isInside);
  },
);

test("whoever puts the app away leaves the zone, but not for a question of the app's own", async () => {
  const { close } = await open(zoya);
  const before = leaves().length;
  grant.mockResolvedValue(false);
  let answer = () => {};
  jest.spyOn(PermissionsAndroid, "requestMultiple").mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = () => resolve({} as never);
      }),
  );
  await press("Challenge Asha Menon");
  turnApp(false);
  await pass(5000);
  turnApp(true);
  answer();
  await pass();
  expect(leaves()).toHaveLength(before);
  expect(mockLeave).not.toHaveBeenCalled();

  const tellLeft = holdCalls("POST", "/leave/");
  turnApp(false);
  // A phone hands over no answer before the return.
  expect(mockLeave).toHaveBeenCalledTimes(1);
  tellLeft();
  await pass();
  expect(leaves().slice(before)).toEqual(["true"]);
  expect(onZone).toHaveBeenLastCalledWith(expect.objectContaining({ you_are_inside: false }));
  close();
  await pass();
  expect(leaves().slice(before)).toEqual(["true"]);
});
