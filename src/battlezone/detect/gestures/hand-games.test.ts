/*
 * Plays scripted movements of a hand or a body, filmed at several frame rates and with seeded
 * noise, through the rules of the gesture games. Hand frames first go through runGestureStep, and
 * the shapes it reads are what the call and statue rules get. Body frames go to the hands-up and
 * lean rules as joints. Every film has to give the same verdict, so a rule may not hang on one
 * frame rate or one run of noise.
 */
import { lengthOf, lookAt } from "../testing/movement";
import { HAND_MOVES, type HandMove, handFrame } from "../testing/moving-hand";
import { JOINTS_MOVES, jointsFrame, RESTING_JOINTS } from "../testing/moving-joints";
import { seededNoise } from "../testing/noise";
import { playRule } from "../testing/play-rule";
import { runCallHold } from "./call-hold";
import { type HandShape, runGestureStep } from "./gesture-step";
import { runHandsStep } from "./hands-step";
import { runLeanStep } from "./lean-step";
import { runStatueStep, statuePoseOn } from "./statue-step";

type HandMoveName = keyof typeof HAND_MOVES;
type BodyMoveName = keyof typeof JOINTS_MOVES;

/** The frames of nine cameras, slow and fast, over so many ms. */
function filmed<Frame>(length: number, frameAt: (ms: number, noise: () => number) => Frame) {
  // Three frame rates times three seeds make the nine; a seed gives each film its own noise
  // source, so films don't disturb each other.
  return [10, 15, 30].flatMap((fps) =>
    [1, 2, 3].map((seed) => {
      const noise = seededNoise(seed);
      // At 10 fps, 900 ms give 9 frames, at 0 to 800 ms; at 15 fps, 13.5 is rounded up to 14.
      return Array.from({ length: Math.ceil((length * fps) / 1000) }, (_, frame) => {
        const now = (frame * 1000) / fps;
        return { now, ...frameAt(now, noise) };
      });
    }),
  );
}

function shapesOf(names: HandMoveName[]) {
  const moves = names.flatMap((name): HandMove[] => HAND_MOVES[name]);
  return filmed(lengthOf(moves), (ms, noise) => ({
    shape: runGestureStep(handFrame(moves, ms, noise)).shape,
  }));
}

function jointsOf(names: BodyMoveName[]) {
  const moves = names.flatMap((name) => JOINTS_MOVES[name]);
  return filmed(lengthOf(moves), (ms, noise) =>
    jointsFrame(lookAt(RESTING_JOINTS, moves, ms), noise),
  );
}

test("each throw is read from the hand, and nothing else is", () => {
  for (const samples of shapesOf(["rock", "gone", "paper", "point", "scissors"])) {
    const shapes = new Set(samples.map(({ shape }) => shape));
    // Pointing, a missing hand and the unsure start of a new sign all read "unclear". A Set keeps
    // the order of insertion, so the order of the throws is checked too.
    shapes.delete("unclear");
    expect([...shapes]).toEqual<HandShape[]>(["rock", "paper", "scissors"]);
  }
});

test.each<[boolean, string, HandMoveName[]]>([
  [true, "rock", ["paper", "rock"]],
  [true, "paper", ["gone", "paper", "gone"]],
  [false, "rock", ["paper", "scissors", "slip", "point"]],
  [false, "scissors", ["scissors"]],
])("it is %s that the call of %s is answered by %j", (answered, wanted, names) => {
  for (const samples of shapesOf(names)) {
    const calls = playRule(
      runCallHold,
      samples.map((sample) => ({ ...sample, wanted })),
    );
    // One held frame anywhere in the film answers the call.
    expect(calls.some(({ held }) => held)).toBe(answered);
  }
});

// A slip lasts 200 ms and the hand then stays unsure for 80 ms: 280 ms out of the pose, short of
// the 350 ms that end the game. A hand gone for 900 ms ends it, and the rock after that doesn't
// undo it.
test.each<[string, HandMoveName[], object]>([
  ["is never in the pose", ["paper", "gone"], { acquired: false, left: false }],
  ["stays in the pose", ["rock", "slip", "rock", "slip", "rock"], { acquired: true, left: false }],
  ["leaves the pose for good", ["paper", "rock", "gone", "rock"], { acquired: true, left: true }],
])("a statue that shall show rock %s with %j", (_, names, end) => {
  for (const samples of shapesOf(names)) {
    const poses = samples.map(({ now, shape }) => ({
      now,
      pose: statuePoseOn("rock", shape, false),
    }));
    // The last frame is enough, as neither `acquired` nor `left` is ever taken back.
    expect(playRule(runStatueStep, poses).at(-1)).toMatchObject(end);
  }
});

test.each<[BodyMoveName[], { up: boolean; lean: boolean }]>([
  [["still", "wave", "stretch", "sway", "leave"], { up: false, lean: false }],
  [["still", "handsUp", "still"], { up: true, lean: false }],
  [["still", "lean"], { up: false, lean: true }],
  [["leanBack"], { up: false, lean: true }],
])("%j is judged as %j", (names, verdicts) => {
  for (const bodies of jointsOf(names)) {
    // The hands-up rule knows the wrists as `left` and `right`; nose and time go through
    // unchanged.
    const wrists = bodies.map(({ leftWrist: left, rightWrist: right, ...rest }) => ({
      ...rest,
      left,
      right,
    }));
    const up = playRule(runHandsStep, wrists).some((hands) => hands.up);
    const lean = playRule(runLeanStep, bodies).some((body) => body.lean);
    // Both rules see the same film, so a lean must not pass as raised hands, nor raised hands as a
    // lean.
    expect({ up, lean }).toEqual(verdicts);
  }
});
