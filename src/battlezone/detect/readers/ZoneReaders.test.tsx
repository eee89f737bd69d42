import { act, render } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { PermissionsAndroid } from "react-native";
import { fakeBattleZone } from "../../../platform/testing";
import { pass } from "../../../ui/testing";
import type { FaceMode } from "../face-rules";
import { runHandsStep } from "../gestures/hands-step";
import { seededNoise } from "../testing/noise";
import { type PlayerName, playerEvent } from "../testing/scripted-player";
import type { FaceSignal } from "./face-signal";
import type { DetectMode } from "./native-detect";
import {
  type HandFrame,
  type PoseJointsFrame,
  ZoneFaceLandmarker,
  ZoneHandGesture,
  ZonePoseLandmarker,
} from "./ZoneReaders";

const phone = fakeBattleZone();
const onNote = jest.fn();
jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(true);
beforeEach(() => {
  phone.calls();
  onNote.mockClear();
});

async function open(reader: ReactElement) {
  const view = render(reader);
  await pass();
  return (next: ReactElement) => view.rerender(next);
}

async function play(name: PlayerName, mode: DetectMode, seconds: number) {
  const noise = seededNoise(2);
  for (let frame = 0; frame < seconds * 15; frame++) {
    act(() => phone.detect(playerEvent(name, mode, (frame * 1000) / 15, noise)));
    await pass(1000 / 15);
  }
}

test.each<[PlayerName, FaceMode, keyof FaceSignal]>([
  ["Blinks", "blink", "blink"],
  ["Smiles", "laugh", "laugh"],
  ["Turns away", "look", "away"],
  ["Opens the mouth", "wide", "wide"],
])("somebody who %s is seen in the %s game, and nobody else", async (name, mode, verdict) => {
  const onFrame = jest.fn<void, [FaceSignal]>();
  const change = await open(<ZoneFaceLandmarker isActive {...{ mode, onFrame, onNote }} />);
  await play(name, mode, 6);
  const signals = onFrame.mock.calls.map(([signal]) => signal);
  expect(signals.some((signal) => signal[verdict])).toBe(true);
  expect(signals[0]?.[verdict]).toBe(false);
  expect(signals.every(({ meters }) => (meters === undefined) === (mode === "wide"))).toBe(true);

  const onNextFrame = jest.fn<void, [FaceSignal]>();
  change(<ZoneFaceLandmarker isActive {...{ mode, onNote }} onFrame={onNextFrame} />);
  await play("Nobody", mode, 1);
  expect(phone.calls()).toEqual([`start ${mode}`]);
  expect(onNextFrame).toHaveBeenCalledTimes(15);
  expect(onNextFrame).not.toHaveBeenCalledWith(expect.objectContaining({ [verdict]: true }));
});

test.each<[PlayerName, string]>([
  ["Fist", "rock"],
  ["Palm", "paper"],
  ["Scissors", "scissors"],
  ["Nobody", "unclear"],
])("%s reads %s", async (name, shape) => {
  const onFrame = jest.fn<void, [HandFrame]>();
  await open(<ZoneHandGesture isActive {...{ onFrame, onNote }} />);
  await play(name, "hand", 0.5);
  expect(onFrame.mock.lastCall?.[0].shape).toBe(shape);
});

test("raised hands reach their judge", async () => {
  const onFrame = jest.fn<void, [PoseJointsFrame]>();
  await open(<ZonePoseLandmarker isActive {...{ onFrame, onNote }} />);
  await play("Hands up", "pose", 2.6);
  const { nose, leftWrist: left, rightWrist: right } = onFrame.mock.lastCall?.[0] ?? {};
  const joints = { nose: nose ?? null, left: left ?? null, right: right ?? null, now: 0 };
  expect(runHandsStep(null, joints).raised).toBe(true);
});

test("a face model that won't load is told at once, and nobody is judged by it", async () => {
  const onFrame = jest.fn();
  await open(<ZoneFaceLandmarker isActive {...{ onFrame, onNote }} />);
  act(() => phone.detect({ kind: "error" }));
  expect(onNote).toHaveBeenCalledWith({ kind: "error", text: "Face model did not load." });
  expect(onFrame).not.toHaveBeenCalled();
  expect(phone.calls()).toEqual(["start blink"]);
});

test("a detector that failed is started again every few seconds, until it sees", async () => {
  const onFrame = jest.fn();
  await open(<ZoneFaceLandmarker isActive {...{ onFrame, onNote }} />);
  for (let time = 0; time < 5; time++) {
    act(() => phone.detect({ kind: "error" }));
    expect(phone.calls().at(-1)).toBe("start blink");
    await pass(4000);
  }
  await play("Blinks", "blink", 6);
  expect(onFrame).toHaveBeenCalled();
  expect(phone.calls()).toEqual(["stop", "start blink"]);
});

test("a statue whose picture stops hasn't left its pose: the reader waits for the picture", async () => {
  const onFrame = jest.fn();
  await open(<ZonePoseLandmarker isActive {...{ onFrame, onNote }} />);
  await play("Hands up", "pose", 1);
  expect(onNote).not.toHaveBeenCalled();
  onFrame.mockClear();
  await pass(10_000);
  expect(onNote.mock.calls).toEqual([[{ kind: "error", text: "Waiting for the picture." }]]);
  expect(onFrame).not.toHaveBeenCalled();
});

test("news of the detector's own doesn't stand for ever in the place of a picture", async () => {
  await open(<ZoneHandGesture isActive {...{ onFrame: jest.fn(), onNote }} />);
  act(() => phone.detect({ kind: "status", text: "Camera ready" }));
  await pass(4900);
  expect(onNote).toHaveBeenCalledTimes(1);
  await pass(200);
  expect(onNote).toHaveBeenLastCalledWith({ kind: "error", text: "Waiting for the picture." });
});
