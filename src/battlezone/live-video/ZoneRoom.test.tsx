import { act, render, screen } from "@testing-library/react-native";
import { NativeModules, PermissionsAndroid, View } from "react-native";
import { createLiveRoom, type LiveRoom } from "../../platform/live-video/live-room";
import type { LiveSight, OwnTrack } from "../../platform/live-video/live-room.types";
import { createStore } from "../../platform/store";
import { fakeBattleZone } from "../../platform/testing";
import { OnScreen } from "../../ui/on-screen";
import { pass } from "../../ui/testing";
import { type Return, useReturn } from "../../ui/user-here";
import { readLiveRoomToken } from "../core/clients/live-room";
import { watchCamera } from "../detect/readers/watch-camera";
import { RETRY_MS } from "./live-visit";
import { releaseLiveVisit } from "./release-live-visit";
import { type LiveRoom as ShownRoom, useLiveRoom } from "./use-live-room";
import { ZoneRoom, type ZoneRoomProps } from "./ZoneRoom";

jest.mock("../../platform/live-video/live-sound", () => ({
  holdLiveSound: () => () => {},
  settleLiveSound: async () => {},
}));
jest.mock("../../platform/live-video/live-room", () => ({ createLiveRoom: jest.fn() }));
let mockActive = true;
const mockListeners = new Set<(isActive: boolean) => void>();
jest.mock("../../platform/app-life/app-state", () => ({
  onAppFocus: () => () => {},
  isAppActive: () => mockActive,
  onAppActive: (hear: (isActive: boolean) => void) => {
    mockListeners.add(hear);
    return () => mockListeners.delete(hear);
  },
}));

const JOINED: LiveSight = {
  isJoined: true,
  canPublish: true,
  canHear: true,
  cameras: [],
  openMics: new Set(),
};

/** A room of the kit, whose tracks and connection the test ends or holds up. */
function fakeRoom() {
  const log: string[] = [];
  const open = jest.fn(async (source: string, facing: string): Promise<OwnTrack> => {
    const name = source === "camera" ? `${facing} camera` : source;
    let isLive = true;
    const stop = () => {
      if (isLive) log.push(`${name} off`);
      isLive = false;
    };
    log.push(`${name} on`);
    return {
      isSent: () => isLive,
      publish: async () => void log.push(`${name} sent`),
      turn: async (side) => {
        stop();
        throw new Error(`No ${side} camera`);
      },
      stop,
      drop: async () => stop(),
    };
  });
  const sight = createStore<LiveSight>({ ...JOINED, isJoined: false });
  const room = {
    sight,
    open,
    connect: jest.fn(async () => sight.set(JOINED)),
    hear: jest.fn(async (_isHeard: boolean) => {}),
    leave: jest.fn(() => log.push("left")),
  } satisfies LiveRoom;
  return { ...room, log };
}

let rooms: ReturnType<typeof fakeRoom>[];
let lose: (mayReturn: boolean) => void;
let mute: () => void;
const room = () => rooms.at(-1) ?? fakeRoom();
const loadToken = jest.fn(async () => readLiveRoomToken({ token: "key", url: "ws://live" }));
/** As the screen last drew it. */
let shown: ShownRoom;
let back: Return;

beforeEach(() => {
  jest.clearAllMocks();
  rooms = [];
  mockActive = true;
  jest.mocked(createLiveRoom).mockImplementation(async ({ onLost, onMicMuted }) => {
    lose = onLost;
    mute = onMicMuted;
    rooms.push(fakeRoom());
    return room();
  });
});

function Room(props: Partial<ZoneRoomProps>) {
  shown = useLiveRoom(loadToken);
  back = useReturn();
  return (
    <ZoneRoom room={shown} isActive isBack={back.isBack} mic camera {...props}>
      <View />
    </ZoneRoom>
  );
}

const zone = (props: Partial<ZoneRoomProps> = {}, isOnScreen = true) => (
  <OnScreen value={isOnScreen}>
    <Room {...props} />
  </OnScreen>
);

async function enter(props?: Partial<ZoneRoomProps>) {
  render(zone(props));
  await pass();
}

function switchApp(isActive: boolean) {
  mockActive = isActive;
  for (const hear of [...mockListeners]) hear(isActive);
}

const ON = ["user camera on", "user camera sent", "microphone on", "microphone sent"];
const OFF = ["user camera off", "microphone off"];

test("everything is off once the screen is left, and nothing comes back", async () => {
  await enter();
  expect(room().log).toEqual(ON);
  act(releaseLiveVisit);
  expect(room().log).toEqual([...ON, ...OFF, "left"]);
  screen.unmount();
  await pass(10 * RETRY_MS);
  expect(rooms).toHaveLength(1);
});

test("a camera that opens after its screen was left goes off at once, and nobody sees it", async () => {
  await enter({ mic: false, camera: false });
  const { open, log } = room();
  let answer = () => {};
  const opened = await open("camera", "user");
  open.mockReturnValueOnce(new Promise((resolve) => (answer = () => resolve(opened))));
  screen.rerender(zone({ mic: false }));
  await pass();
  act(releaseLiveVisit);
  answer();
  await pass();
  expect(log).toEqual(["user camera on", "left", "user camera off"]);
});

test("out of sight the room rests, and a new token leads back, as rights may have changed", async () => {
  await enter();
  screen.rerender(zone({}, false));
  expect(room().log).toEqual([...ON, ...OFF, "left"]);
  await pass(RETRY_MS);
  expect(rooms).toHaveLength(1);
  screen.rerender(zone());
  await pass();
  expect(room().log).toEqual(ON);
  expect(loadToken).toHaveBeenCalledTimes(2);
});

test("a room that can't be joined is tried again with a new token, at once on a return", async () => {
  loadToken.mockRejectedValueOnce(new Error("Try later"));
  await enter();
  expect(shown.error).toBe("Try later");
  await pass(RETRY_MS - 1);
  expect(rooms).toHaveLength(0);
  await pass(1);
  expect(shown.error).toBe("");
  expect(room().log).toEqual(ON);

  act(() => lose(true));
  expect(room().log).toEqual([...ON, ...OFF, "left"]);
  act(() => switchApp(true));
  await pass();
  expect(rooms).toHaveLength(2);
  expect(loadToken).toHaveBeenCalledTimes(3);
  await pass(2 * RETRY_MS);
  expect(rooms).toHaveLength(2);
});

test("what the live kit says of a failed connection stays with the app", async () => {
  const unreachable = fakeRoom();
  unreachable.connect.mockRejectedValueOnce(new Error("could not establish signal connection"));
  jest.mocked(createLiveRoom).mockResolvedValueOnce(unreachable);
  await enter();
  expect(shown.error).toBe("Could not open sound");
  await pass(RETRY_MS);
  expect(shown.error).toBe("");
});

test("who was sent away doesn't come back", async () => {
  await enter();
  act(() => lose(false));
  await pass(2 * RETRY_MS);
  expect(rooms).toHaveLength(1);
  expect(shown.status).toEqual({ joined: false, connecting: false, canHear: false });
  expect(shown.error).toBe("Could not open sound");
});

test("who may not speak sends nothing, until the right is given", async () => {
  await enter();
  const { sight, log } = room();
  act(() => sight.change({ canPublish: false }));
  await pass();
  expect(log).toEqual([...ON, ...OFF]);
  act(() => sight.change({ canPublish: true }));
  await pass();
  expect(log).toEqual([...ON, ...OFF, ...ON]);
});

test("in the background nobody is filmed or heard, and the room stays joined", async () => {
  await enter();
  const { hear, sight } = room();
  act(() => switchApp(false));
  expect(room().log).toEqual([...ON, ...OFF]);
  // Its line is lost and mended meanwhile.
  act(() => sight.change({ isJoined: false }));
  act(() => sight.change({ isJoined: true }));
  await pass();
  expect(hear.mock.calls).toEqual([[true], [false], [false]]);
  screen.rerender(zone({ mic: false }));
  await pass();
  act(() => switchApp(true));
  await pass();
  expect(room().log).toEqual([...ON, ...OFF, "user camera on", "user camera sent"]);
  expect(hear).toHaveBeenLastCalledWith(true);
});

const MINUTE = 60_000;

test.each<[string, boolean, [isOnScreen: boolean, isActive: boolean, ms: number][]]>([
  ["a minute at the home screen", true, [[true, false, MINUTE]]],
  ["a minute on another page", true, [[false, true, MINUTE]]],
  ["ten minutes at the home screen", false, [[true, false, 10 * MINUTE]]],
  ["ten minutes on another page", false, [[false, true, 10 * MINUTE]]],
  [
    "two minutes on another page, and two at the home screen",
    false,
    [
      [false, true, 2 * MINUTE],
      [false, false, 2 * MINUTE],
      [true, false, 1],
    ],
  ],
])("after %s the user is heard and seen by themselves: %s", async (_, isOn, ways) => {
  await enter();
  for (const [isOnScreen, isActive, ms] of ways) {
    act(() => switchApp(isActive));
    screen.rerender(zone({}, isOnScreen));
    await pass(ms);
  }
  room().log.length = 0;
  act(() => switchApp(true));
  screen.rerender(zone());
  await pass();
  expect(room().log).toEqual(isOn ? ON : []);
  act(() => back.goOn());
  await pass();
  expect(room().log).toEqual(ON);
});

test("a camera that is refused says so, and costs nobody the microphone", async () => {
  await enter({ mic: false, camera: false });
  const { open, log } = room();
  open.mockRejectedValueOnce(new Error("Permission denied."));
  screen.rerender(zone());
  await pass();
  expect(shown.error).toBe("Permission denied.");
  expect(log).toEqual(["microphone on", "microphone sent"]);
});

test("a microphone that fails, or is lost with its seat, isn't wanted any more", async () => {
  const onMicFailed = jest.fn();
  const props = { camera: false, onMicFailed };
  await enter({ ...props, mic: false });
  room().open.mockRejectedValueOnce(new Error("Permission denied."));
  screen.rerender(zone(props));
  await pass();
  expect(onMicFailed).toHaveBeenCalledTimes(1);
  screen.rerender(zone({ ...props, mic: false }));
  await pass();
  expect(shown.error).toBe("Permission denied.");

  screen.rerender(zone(props));
  await pass();
  expect(shown.error).toBe("");
  act(() => lose(false));
  expect(onMicFailed).toHaveBeenCalledTimes(2);
  screen.rerender(zone({ ...props, mic: false }));
  screen.rerender(zone(props));
  expect(onMicFailed).toHaveBeenCalledTimes(3);
});

test("a microphone that the server has muted isn't wanted any more", async () => {
  const onMicFailed = jest.fn();
  await enter({ onMicFailed });
  act(() => mute());
  expect(onMicFailed).toHaveBeenCalledTimes(1);
});

test("a failed turn to the other camera leaves the first one on", async () => {
  await enter({ mic: false });
  act(() => shown.camera.flip());
  await pass();
  expect(shown.error).toBe("No environment camera");
  expect(shown.camera.isFront).toBe(true);
  const on = ["user camera on", "user camera sent"];
  expect(room().log).toEqual([...on, "user camera off", ...on]);
});

test("a camera that another app holds is opened as soon as it is free", async () => {
  await enter({ mic: false, camera: false });
  const { open, log } = room();
  for (let time = 0; time < 2; time++) open.mockRejectedValueOnce(new Error("Camera in use"));
  screen.rerender(zone({ mic: false }));
  await pass(RETRY_MS);
  expect(shown.error).toBe("Camera in use");
  await pass(RETRY_MS);
  expect(shown.error).toBe("");
  const on = ["user camera on", "user camera sent"];
  expect(log).toEqual(on);
  await pass(5 * RETRY_MS);
  expect(log).toEqual(on);
});

test("as long as no picture comes, the camera is opened anew", async () => {
  const phone = fakeBattleZone();
  jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(true);
  await enter({ mic: false });
  const stop = watchCamera("lift", () => () => {});
  await pass(30_000);
  const times = () => room().log.filter((line) => line === "user camera sent").length;
  expect(times()).toBeGreaterThan(4);

  const before = times();
  for (let frame = 0; frame < 20; frame++) {
    phone.detect({ kind: "lift" });
    await pass(500);
  }
  expect(times()).toBe(before);
  stop();
  await pass(30_000);
  expect(times()).toBe(before);
});

test("the other camera can be chosen before the room has opened", async () => {
  let answer = () => {};
  loadToken.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve(readLiveRoomToken({ token: "key", url: "ws://live" }));
    }),
  );
  await enter({ mic: false });
  act(() => shown.camera.flip());
  await pass();
  expect(shown.camera.isFront).toBe(false);
  answer();
  await pass();
  expect(room().log).toEqual(["environment camera on", "environment camera sent"]);
});

test("of many quick changes only the last one opens anything", async () => {
  await enter({ mic: false, camera: false });
  for (const mic of [true, false, true, false]) screen.rerender(zone({ mic, camera: !mic }));
  await pass();
  expect(room().log).toEqual(["user camera on", "user camera sent"]);
});

test.each([
  ["the home screen", () => act(() => switchApp(false))],
  ["another page", () => screen.rerender(zone({}, false))],
  ["a room that closes", () => screen.unmount()],
])("%s ends what is being said", async (_, go) => {
  const stop = jest.fn();
  NativeModules.BattleZoneSpeak = { stop };
  await enter();
  expect(stop).not.toHaveBeenCalled();
  go();
  expect(stop).toHaveBeenCalledTimes(1);
});
