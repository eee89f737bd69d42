import { act, render, screen } from "@testing-library/react-native";
import { NativeModules, PermissionsAndroid } from "react-native";
import { fakeBattleZone } from "../../../platform/testing";
import { OnScreen } from "../../../ui/on-screen";
import { pass, press } from "../../../ui/testing";
import { seededNoise } from "../testing/noise";
import { type PlayerName, playerEvent } from "../testing/scripted-player";
import { PoseWatch } from "./PoseWatch";
import { blankSight, createSight } from "./sight";

const phone = fakeBattleZone();
const camera = jest.spyOn(PermissionsAndroid, "check");
const noise = seededNoise(1);

beforeEach(() => {
  camera.mockResolvedValue(true);
  phone.calls();
});

/** A body game on screen, and what it tells of a player. */
async function watch(fightType = "squat") {
  const sight = createSight();
  const game = {
    fightType,
    sight,
    isActive: true,
    isCounting: true,
    onCheck: jest.fn(async () => {}),
    onRep: jest.fn(),
  };
  const drawn = (changes: Partial<typeof game> = {}, isOnScreen = true) => (
    <OnScreen value={isOnScreen}>
      <PoseWatch {...game} {...changes} />
    </OnScreen>
  );
  const view = render(drawn());
  await pass();
  return {
    ...game,
    change: async (...changes: Parameters<typeof drawn>) => {
      view.rerender(drawn(...changes));
      await pass();
    },
  };
}

/** The camera sees the player for so long, fifteen times a second. */
async function play(name: PlayerName, seconds: number) {
  for (let frame = 0; frame < seconds * 15; frame++) {
    act(() => phone.detect(playerEvent(name, "lift", (frame * 1000) / 15, noise)));
    await pass(1000 / 15);
  }
}

test.each<[PlayerName, string, number, number]>([
  ["Squats", "squat", 14, 5],
  ["Shallow squats", "squat", 14, 0],
  ["Squats with the head out", "squat", 14, 0],
  ["Jumping jacks", "jack", 9, 5],
  ["High knees", "high_knees", 11, 10],
])(
  "%s before the camera of a %s fight: in %i s %i count",
  async (name, fightType, seconds, reps) => {
    const game = await watch(fightType);
    await play(name, seconds);
    expect(game.onRep).toHaveBeenCalledTimes(reps);
  },
);

test("a picture's check that doesn't get through is told until one does", async () => {
  const game = await watch("jack");
  game.onCheck.mockRejectedValueOnce(new Error(""));
  await play("Jumping jacks", 1);
  expect(screen.getByRole("alert")).toHaveTextContent("Could not update the check");
  await play("Jumping jacks", 3);
  expect(screen.queryByRole("alert")).toBeNull();
});

test("out of sight the detector rests, and nothing of what was seen stays", async () => {
  const game = await watch();
  expect(phone.calls()).toEqual(["start lift"]);
  await play("Squats", 1);
  expect(game.sight.get().marks).toHaveLength(33);

  await game.change({}, false);
  expect(phone.calls().slice(-2)).toEqual(["stop", "silence"]);
  expect(game.sight.get()).toMatchObject({ marks: [], levels: null });
  await game.change();
  expect(phone.calls()).toEqual(["start lift"]);
});

test("a pose model that won't load is loaded three times, and again on request", async () => {
  const game = await watch();
  const failLoading = async () => {
    act(() => phone.detect({ kind: "error", text: "Pose model did not load." }));
    await pass();
  };
  await failLoading();
  await failLoading();
  expect(game.sight.get()).toMatchObject({ cue: "Loading the pose", isBlind: false });
  expect(phone.calls()).toEqual(["start lift", "stop", "start lift", "stop", "start lift"]);
  await failLoading();
  expect(game.sight.get()).toMatchObject({ cue: "Pose model did not load.", isBlind: true });

  await press("Reload the pose");
  expect(phone.calls()).toEqual(["stop", "start lift"]);
  await play("Squats", 1);
  expect(screen.queryByRole("alert")).toBeNull();
});

test("without the camera's grant nothing starts", async () => {
  camera.mockResolvedValue(false);
  const game = await watch();
  expect(game.sight.get()).toMatchObject({ cue: "Allow the camera.", isBlind: true });
  expect(phone.calls()).toEqual([]);
});

test("a host app without the frame tap has no camera", async () => {
  const tap = jest.replaceProperty(NativeModules, "BattleZoneFrameTap", undefined);
  const game = await watch();
  expect(game.sight.get()).toMatchObject({ cue: "Could not open the camera.", isBlind: true });
  expect(phone.calls()).toEqual([]);
  tap.restore();
});

test("without a picture nothing of what was seen holds, and who plays hears of it", async () => {
  const game = await watch();
  await play("Squats", 3);
  expect(game.sight.get().call.accuracy).not.toBeNull();
  phone.calls();
  await pass(1000);
  expect(game.sight.get()).toEqual({
    ...blankSight,
    cue: "Waiting for the picture.",
    isBlind: true,
  });
  expect(phone.calls()).toEqual(["say Waiting for the picture."]);
  await play("Squats", 1);
  expect(game.sight.get()).toMatchObject({ cue: "", isBlind: false });
});
