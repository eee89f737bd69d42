import { runBlinkStep } from "./face/blink-step";
import { measureFace } from "./face/face-measures";
import { runLaughStep } from "./face/laugh-step";
import { runLookStep } from "./face/look-step";
import { BLINK_LIB, LAUGH_LIB, LOOK_LIB, MEASURES_LIB, WIDE_LIB } from "./face/page-scripts";
import { runWideStep } from "./face/wide-step";
import { runCallHold } from "./gestures/call-hold";
import { runGestureStep } from "./gestures/gesture-step";
import { runHandsStep } from "./gestures/hands-step";
import { runLeanStep } from "./gestures/lean-step";
import { CALL_LIB, GESTURE_LIB, HANDS_LIB, LEAN_LIB, STATUE_LIB } from "./gestures/page-scripts";
import { runStatueStep } from "./gestures/statue-step";
import { lengthOf, lookAt } from "./testing/movement";
import { FACE_MOVES, faceFrame, RESTING_FACE } from "./testing/moving-face";
import { HAND_MOVES, handFrame } from "./testing/moving-hand";
import { JOINTS_MOVES, jointsFrame, RESTING_JOINTS } from "./testing/moving-joints";
import { seededNoise } from "./testing/noise";
import { playRule } from "./testing/play-rule";

/** What a page that holds only this script has by these names. */
const namesIn = (script: string, names: string) =>
  new Function(`"use strict"; ${script} return { ${names} };`)();

test.each([
  ["measureFace, pictureStats, regionLuma, earOf, eyeWidth, mouthWidth, yawOf", MEASURES_LIB],
  ["runBlinkStep", BLINK_LIB],
  ["runLaughStep", LAUGH_LIB],
  ["runLookStep, takeHold, yawOf, median", LOOK_LIB],
  ["runWideStep, takeHold", WIDE_LIB],
  ["runCallHold, takeHold", CALL_LIB],
  ["runGestureStep", GESTURE_LIB],
  ["runHandsStep, wristsUp, takeHold", HANDS_LIB],
  ["runLeanStep, takeHold", LEAN_LIB],
  ["runStatueStep, statuePoseOn, takeHold", STATUE_LIB],
])("a page of any age can hold %s", (names, script) => {
  for (const found of Object.values(namesIn(script, names))) expect(found).toBeInstanceOf(Function);
  expect(script).not.toMatch(/=>|`|\b(const|let|class|import|export) |[^\n -~]|<[/!]/);
});

/** A frame of every tenth of a second while all the moves are made, one after the other. */
function filmed<Frame>(
  moves: { ms: number }[],
  frameAt: (ms: number, noise: () => number) => Frame,
): (Frame & { now: number })[] {
  const noise = seededNoise(1);
  return Array.from({ length: lengthOf(moves) / 100 }, (_, frame) => {
    const now = frame * 100;
    return { ...frameAt(now, noise), now };
  });
}

const faceMoves = Object.values(FACE_MOVES).flat();
const faces = filmed(faceMoves, (ms, noise) =>
  faceFrame(lookAt(RESTING_FACE, faceMoves, ms), noise),
);
const readings = faces.map((face) => measureFace(face, face.now));

const handMoves = Object.values(HAND_MOVES).flat();
const hands = filmed(handMoves, (ms, noise) => handFrame(handMoves, ms, noise));
const shapes = hands.map((hand) => ({ now: hand.now, ...runGestureStep(hand), wanted: "rock" }));

const jointMoves = Object.values(JOINTS_MOVES).flat();
const bodies = filmed(jointMoves, (ms, noise) =>
  jointsFrame(lookAt(RESTING_JOINTS, jointMoves, ms), noise),
);

test("a page measures faces and hands as the app does", () => {
  const page = {
    ...namesIn(MEASURES_LIB, "measureFace"),
    ...namesIn(GESTURE_LIB, "runGestureStep"),
  };
  expect(faces.map((face) => page.measureFace(face, face.now))).toEqual(readings);
  expect(hands.map(page.runGestureStep)).toEqual(hands.map(runGestureStep));
});

type Step = (state: null, sample: never) => { state: unknown };

test.each<[string, string, Step, object[]]>([
  ["runBlinkStep", BLINK_LIB, runBlinkStep, readings],
  ["runLaughStep", LAUGH_LIB, runLaughStep, readings],
  ["runLookStep", LOOK_LIB, runLookStep, readings],
  ["runWideStep", WIDE_LIB, runWideStep, readings],
  ["runCallHold", CALL_LIB, runCallHold, shapes],
  [
    "runHandsStep",
    HANDS_LIB,
    runHandsStep,
    bodies.map((body) => ({ ...body, left: body.leftWrist, right: body.rightWrist })),
  ],
  ["runLeanStep", LEAN_LIB, runLeanStep, bodies],
  [
    "runStatueStep",
    STATUE_LIB,
    runStatueStep,
    shapes.map(({ now, shape }) => ({ now, pose: shape === "rock" })),
  ],
])("%s judges in a page as it does in the app", (name, script, step, samples) => {
  const played = (rule: Step) =>
    playRule(rule as (state: unknown, sample: object) => ReturnType<Step>, samples);
  expect(played(namesIn(script, name)[name])).toEqual(played(step));
});
