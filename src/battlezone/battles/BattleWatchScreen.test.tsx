import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { PermissionsAndroid } from "react-native";
import { fakeBattleZone } from "../../platform/testing";
import { holdCalls, keepServerInTime, startServer } from "../../services/testing";
import { OnScreen } from "../../ui/on-screen";
import { button, pass, press } from "../../ui/testing";
import { hideGameTutorial } from "../../ui/tutorials/tutorial-memory";
import {
  type Battle,
  joinBattle,
  loadBattle,
  makeSpeaker,
  rejectBattle,
  reportCheck,
} from "../core/clients/battles-client";
import { seededNoise } from "../detect/testing/noise";
import { type PlayerName, playerEvent } from "../detect/testing/scripted-player";
import { BattleWatchScreen } from "./BattleWatchScreen";
import { liveFight } from "./live-fight";

// The room's own tests join it.
jest.mock("../../platform/live-video/live-room", () => ({
  createLiveRoom: () => new Promise(() => {}),
}));

const { session: asha, signIn, controls } = startServer();
/** How far the phone's clock is ahead of the server's. */
let aheadMs = 0;
const setTime = (now: number) => controls.setTime(now - aheadMs);
keepServerInTime({ ...controls, setTime });
const zoya = signIn("zoya@kiru.example");
const phone = fakeBattleZone();
const camera = jest.spyOn(PermissionsAndroid, "check");
const ask = jest.spyOn(PermissionsAndroid, "request");
const onBack = jest.fn();
const onRefused = jest.fn();

beforeEach(async () => {
  jest.clearAllMocks();
  aheadMs = 0;
  camera.mockResolvedValue(true);
  phone.calls();
  await hideGameTutorial("squat");
});

/** Asha fights somebody who acts by themselves; she is the one who looks on, unless said. */
async function open(startsIn: number, who = asha, enter = joinBattle, fightType = "squat") {
  setTime(Date.now());
  const id = controls.arrangeBattle("asha@kiru.example", { startsIn, lasts: 20, fightType });
  const battle = await enter(who, id);
  const live = liveFight(who, battle);
  const drawn = (isOnScreen: boolean) => (
    <OnScreen value={isOnScreen}>
      <BattleWatchScreen session={who} live={live} onBack={onBack} onRefused={onRefused} />
    </OnScreen>
  );
  const view = render(drawn(true));
  await pass();
  return {
    battle,
    show: (isOnScreen: boolean) => view.rerender(drawn(isOnScreen)),
    /** From another screen. */
    comeBack: async () => {
      view.rerender(drawn(false));
      await pass();
      view.rerender(drawn(true));
      await pass();
    },
  };
}

const noise = seededNoise(1);
let frame = 0;

/** Somebody is before the phone's camera for so long. */
async function play(player: PlayerName, seconds: number) {
  for (const end = frame + seconds * 15; frame < end; frame++) {
    act(() => void phone.detect(playerEvent(player, "lift", (frame * 1000) / 15, noise)));
    await pass(1000 / 15);
  }
}
const squat = (seconds: number) => play("Squats", seconds);

const spoken = () =>
  phone.calls().flatMap((call) => (call.startsWith("say ") ? [call.slice("say ".length)] : []));
const asked = ({ id }: Battle, end: string) =>
  controls.requests().filter(({ path }) => path.endsWith(`${id}/${end}`)).length;

test("a fighter hears the countdown, is counted at once, and sees the end", async () => {
  const { battle } = await open(3.5);
  await squat(4);
  expect(spoken()).toEqual(["4", "3", "2", "1", "Fight started"]);
  expect(asked(battle, "squat/")).toBe(0);

  const letGo = holdCalls("POST", "squat/");
  await squat(8);
  expect(spoken()).toEqual(["1", "2", "3", "4"]);
  expect(screen.getByLabelText(/^You 4\. /)).toBeOnTheScreen();
  for (const leave of screen.getAllByRole("button", { name: "Leave this battle" })) {
    expect(leave).toBeEnabled();
  }
  letGo();
  await pass(1000);
  expect(asked(battle, "squat/")).toBe(4);
  expect(screen.getByLabelText(/^You 4\. /)).toBeOnTheScreen();

  await pass(20_000);
  await pass(1000);
  expect(screen.getByText("Over")).toBeOnTheScreen();
  expect(screen.queryByLabelText(/^You /)).toBeNull();
  expect(phone.calls()).toContain("stop");
});

test.each([
  ["ahead", 300_000],
  ["behind", -300_000],
])("a phone whose clock is five minutes %s counts down by the server's", async (_, ahead) => {
  aheadMs = ahead;
  await open(12);
  expect(screen.getByText(/^Starts in 0:1[123]$/)).toBeOnTheScreen();
  await squat(13);
  expect(spoken()).toEqual(expect.arrayContaining(["3", "2", "1", "Fight started"]));
  // A busy machine answers later.
  expect(await screen.findByText(/^Fight started 0:(1\d|20)$/)).toBeOnTheScreen();
});

test("a fighter in the dark reads and hears why the fight doesn't begin", async () => {
  await open(3);
  await play("Darkness", 3);
  expect(spoken()).toContain("More light");
  expect(screen.queryByText("Add light.")).toBeNull();
  await play("Darkness", 5);
  expect(screen.getByText("Add light.")).toBeOnTheScreen();
  expect(spoken()).toContain("More light");
});

test("who watches is neither filmed nor counted, and can't call the fight off", async () => {
  await open(30, zoya);
  expect(screen.getByText("Waiting for them.")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Reject this fight" })).toBeNull();
  expect(screen.queryByRole("button", { name: /mic|camera/ })).toBeNull();
  await press("Show Ishita Bose full screen");
  expect(button("Show Asha Menon full screen")).toBeOnTheScreen();
  await pass(35_000);
  expect(phone.calls().filter((call) => call.startsWith("start"))).toEqual([]);
});

test("who is made a speaker reads and hears that their mic is on, and isn't filmed", async () => {
  const { battle } = await open(30, zoya);
  await joinBattle(asha, battle.id);
  await makeSpeaker(asha, battle.id, "zoya");
  await pass(5000);
  expect(screen.getByText("Your mic is on")).toBeOnTheScreen();
  expect(spoken()).toEqual(["Your mic is on."]);
  expect(screen.queryByRole("button", { name: /camera/ })).toBeNull();
  await press("Turn your mic off");
  await press("Turn your mic on");
  expect(screen.queryByText("Your mic is on")).toBeNull();
  expect(spoken()).toEqual([]);
});

test("who couldn't enter reads why, and is let in as soon as the server does", async () => {
  const full = { method: "POST", status: 409, body: { detail: "This room is full." } };
  const { battle } = await open(30, zoya, async (who, id) => {
    const path = `/api/v1/battlezone/battles/${id}/join/`;
    controls.answerNext({ ...full, path });
    return loadBattle(who, id);
  });
  expect(screen.getByRole("alert")).toHaveTextContent("This room is full.");
  expect(screen.queryByRole("button", { name: "Open chat" })).toBeNull();
  await pass(5000);
  expect(screen.queryByRole("alert")).toBeNull();
  expect(button("Open chat")).toBeOnTheScreen();
  expect(asked(battle, "join/")).toBe(2);
});

test("a guide that was closed in a fight stays closed, and none lies over a result", async () => {
  const { comeBack } = await open(30, asha, joinBattle, "jack");
  await press("Continue");
  await comeBack();
  expect(screen.queryByRole("button", { name: "Continue" })).toBeNull();

  screen.unmount();
  await open(1, asha, joinBattle, "jack");
  expect(button("Continue")).toBeOnTheScreen();
  // Nobody shows themselves to the camera.
  await pass(70_000);
  expect(screen.getByRole("heading", { name: "Draw" })).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Continue" })).toBeNull();
  // The pictures under it are out of reach.
  expect(screen.queryByRole("button", { name: /full screen$/ })).toBeNull();
});

test("a refused camera is told before the countdown, and can be put right", async () => {
  camera.mockResolvedValue(false);
  ask.mockResolvedValue("denied");
  await open(8);
  ask.mockImplementation(async () => {
    camera.mockResolvedValue(true);
    return "granted";
  });
  await press("Allow the camera.");
  expect(phone.calls()).toContain("start lift");
  expect(screen.queryByText("Allow the camera.")).toBeNull();
});

test("a fight that was called off is left, once", async () => {
  const { battle } = await open(30, zoya);
  await rejectBattle(asha, battle.id);
  await pass(5000);
  expect(onRefused).toHaveBeenCalledTimes(1);
});

test("calling a fight off may fail", async () => {
  const { battle } = await open(30);
  const path = `/api/v1/battlezone/battles/${battle.id}/reject/`;
  controls.answerNext({ path, status: 500, body: {} });
  await press("Reject this fight");
  expect(onBack).not.toHaveBeenCalled();
  expect(screen.getByRole("alert")).toBeOnTheScreen();
  await press("Reject this fight");
  expect(onBack).toHaveBeenCalledTimes(1);
});

test("out of sight a fight is silent, and asks for nothing", async () => {
  const { battle, show } = await open(8);
  show(false);
  await pass();
  const before = asked(battle, "");
  phone.calls();
  await pass(10_000);
  expect(asked(battle, "")).toBe(before);
  expect(phone.calls()).toEqual([]);
  show(true);
  await pass(1000);
  expect(asked(battle, "")).toBeGreaterThan(before);
});

test("a fighter who was away for long is filmed once they go on, and heard by another press", async () => {
  const { show } = await open(900);
  await press("Turn your mic off");
  await press("Turn your mic on");
  const sent = () =>
    [/^Turn your mic off$/, /^Switch to the .+ camera$/].map(
      (name) => screen.queryByRole("button", { name }) !== null,
    );
  expect(sent()).toEqual([true, true]);
  show(false);
  await pass(600_000);
  show(true);
  await pass(1000);
  expect(sent()).toEqual([false, false]);
  await press("Go on");
  expect(sent()).toEqual([false, true]);
  await press("Turn your mic on");
  expect(sent()).toEqual([true, true]);
});

test("a speaker who was away for long is heard by a press alone", async () => {
  const { battle, show } = await open(900, zoya);
  await joinBattle(asha, battle.id);
  await makeSpeaker(asha, battle.id, "zoya");
  await pass(5000);
  button("Turn your mic off");
  show(false);
  await pass(600_000);
  show(true);
  await pass(1000);
  expect(screen.queryByRole("button", { name: "Go on" })).toBeNull();
  await press("Turn your mic on");
  button("Turn your mic off");
});

test("who comes back after the end isn't greeted, and reads that it is over", async () => {
  const { battle, show } = await open(3.5);
  await squat(5);
  show(false);
  await pass(30_000);
  phone.calls();
  const letGo = holdCalls("GET", `${battle.id}/`);
  show(true);
  await pass(1000);
  expect(spoken()).toEqual([]);
  expect(screen.getByText("Over")).toBeOnTheScreen();
  letGo();
  await pass(1000);
});

test("volts that are on their way as the fight ends leave its result in sight", async () => {
  const { battle } = await open(3.5, zoya);
  await joinBattle(asha, battle.id);
  await reportCheck(asha, battle.id, { frame: true, brightness: true, distance: true });
  await pass(5000);
  await press("Send");
  await press("Follow Asha Menon");
  const letGo = holdCalls("POST", "raise/");
  await press("Send volts on Asha Menon");
  await pass(30_000);
  letGo();
  await pass(1000);
  expect(asked(battle, "raise/")).toBe(1);
  expect(screen.getByText("Over")).toBeOnTheScreen();
  expect(screen.queryByLabelText(/^Purse/)).toBeNull();
});

test("a report shows only with its fight, and outlives it", async () => {
  const { show } = await open(1);
  await press("Report this room");
  await pass(1000);
  fireEvent.changeText(screen.getByLabelText("What happened"), "He shouts.");
  show(false);
  expect(screen.queryByLabelText("What happened")).toBeNull();
  show(true);
  jest.setSystemTime(Date.now() + 20 * 60_000);
  await pass(10_000);
  expect(screen.getByText(/The recording is on each fighter's community\.$/)).toBeOnTheScreen();
  expect(screen.getByLabelText("What happened")).toHaveDisplayValue("He shouts.");
});
