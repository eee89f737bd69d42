/*
 * Acts out made-up body movements and checks what the judge makes of them: reps counted, cues
 * given and body points marked as wrong. `watch` plays one scene as a run of frames through
 * `stepWatch`, handing each state on to the next. The three tables run their scenes on the same
 * set of cameras, which differ in frame rate and noise, and demand one answer from all, so a rule
 * that suits a single frame rate fails.
 */
import { startPhase } from "../lift-rules";
import { BODY_MOVES, type BodyMove, startPose } from "../testing/body-moves";
import { bodyFrame } from "../testing/moving-body";
import { seededNoise } from "../testing/noise";
import { ANKLES, WRISTS } from "./landmarks";
import { idleWatch, stepWatch } from "./watch-step";

type MoveName = keyof typeof BODY_MOVES;

/** Reps, cues and body points out of line while a player does these things, after holding the first start pose. */
function watch(fightType: string, names: MoveName[], [fps, seed]: number[]) {
  // One seeded source feeds both the first frame's time and the frames themselves, so a further
  // call to it in between would shift all the noise that follows.
  const noise = seededNoise(seed);
  const moves: BodyMove[] = names.map((name) => BODY_MOVES[name]);
  // The opening pose gives the judge time to settle before the first move; the closing one leaves
  // frames in which the last rep can still be counted.
  const scene = [startPose(moves[0], 1500), ...moves, startPose(moves[moves.length - 1], 500)];
  let state = { ...idleWatch, phase: startPhase(fightType) };
  let now = Math.abs(noise()) * 30;
  let start = 0;
  let reps = 0;
  const cues = new Set<string>();
  const faults = new Set<number>();
  for (const move of scene) {
    // `now` runs on from move to move and isn't set back. At 10 fps, with a move ending at 1500
    // ms, a frame at 1420 is followed by one at 1520, which is 20 ms into the next move.
    for (; now < start + move.ms; now += 1000 / fps) {
      const frame = { fightType, now, live: true, ...bodyFrame(move, now - start, noise) };
      state = stepWatch(state, frame);
      reps += state.added;
      if (state.cue) cues.add(state.cue);
      for (const point of state.form.bad) faults.add(point);
    }
    start += move.ms;
  }
  // The points are numbers, which a plain `sort()` would order as text, 15 before 9. Cues keep the
  // order in which they were first heard.
  return { reps, cues: [...cues], faults: [...faults].sort((a, b) => a - b) };
}

/**
 * Six pairs: 10, 15 and 30 fps, each with seeds 1 and 2.
 */
const CAMERAS = [10, 15, 30].flatMap((fps) => [1, 2].map((seed) => [fps, seed]));

/**
 * The whole group is repeated: a left and a right lunge with a count of 2 make four moves, left,
 * right, left, right.
 */
function times(count: number, ...names: MoveName[]): MoveName[] {
  return Array.from({ length: count }, () => names).flat();
}

// Mixed rows show that a poor move neither counts nor spoils the next: a squat, two shallow ones
// and a squat make 2.
test.each<[number, string, MoveName[]]>([
  [10, "squat", times(10, "squat")],
  [3, "squat", times(3, "deepSquat")],
  [3, "squat", times(3, "slowSquat")],
  [3, "squat", times(3, "squatSideways")],
  [3, "squat", times(3, "wobblySquat")],
  [2, "squat", ["lostSquat", "squat"]],
  [2, "squat", ["squat", "shallowSquat", "shallowSquat", "squat"]],
  [2, "squat", ["squat", "feetOut", "headOut", "squat", "inTheDark"]],
  [3, "squat", ["squat", "feetOut", "farSquat", "farSquat"]],
  [3, "squat", ["squat", "farStand", "farSquat", "farSquat"]],
  [3, "squat", times(3, "narrowSquat")],
  [1, "squat", ["bouncingSquat"]],
  [0, "squat", ["stand", "jack", "highKnees", "lungeFaceOn", "standSideways", "leftLunge"]],
  [10, "jack", times(10, "jack")],
  [1, "jack", ["lowArmsJack", "stillFeetJack", "handsOnHeadJack", "jack", "squat"]],
  [6, "high_knees", times(3, "highKnees")],
  [2, "high_knees", ["lowKnees", "highKnees", "squat", "jack"]],
  [5, "lunge", times(5, "leftLunge")],
  [4, "lunge", times(2, "leftLunge", "rightLunge")],
  [3, "lunge", times(3, "turnedLunge")],
  [4, "lunge", ["standSideways", "lowLunges", "lowLunges"]],
  [1, "lunge", ["squatSideways", "standSideways", "leftLunge", "stand", "squat", "jack"]],
  [5, "push_ups", times(5, "pushUp")],
  [1, "push_ups", ["pushUp", "lazyPushUp", "hipsDownPushUp", "squat"]],
  [5, "sit_up", times(5, "sitUp")],
  [1, "sit_up", ["lazySitUp", "sitUp", "lazySitUp", "squat"]],
  [5, "pull_ups", times(5, "pullUp")],
  [1, "pull_ups", ["lazyPullUp", "pullUp", "lazyPullUp", "squat"]],
])("a strict judge counts %i of %s in %j", (count, fightType, names) => {
  const counts = CAMERAS.map((camera) => watch(fightType, names, camera).reps);
  expect(counts).toEqual(CAMERAS.map(() => count));
});

const SETTLED = ["Stand still. Hold this.", "Perfect."];
const STEP_BACK = "Step back until your head and both feet are in the picture.";
const HANG = "Step back until the head, hands, and hips are in frame.";
const KNEES_UP = "Face the camera. Lift one knee above your hip, then put it down.";

// Cues are compared in the order of their first hearing, each listed once however often it is
// given.
test.each<[string, MoveName[], string[]]>([
  ["squat", ["squat", "shallowSquat"], []],
  ["squat", ["squat", "wobblySquat"], ["Move your knees apart."]],
  ["squat", ["squat", "nobody"], ["come closer to the camera."]],
  ["squat", ["squat", "inTheDark"], ["Add light."]],
  ["squat", ["feetOut", "headOut"], [STEP_BACK]],
  ["jack", ["jack"], SETTLED],
  ["high_knees", ["highKnees"], [...SETTLED, KNEES_UP, "Put that knee down."]],
  ["lunge", ["stand"], ["Turn to the side."]],
  ["push_ups", ["stand"], ["Turn to the side."]],
  ["pull_ups", ["headOut"], [HANG, "Stand still. Hold this."]],
])("a strict coach watches %s in %j and says %j", (fightType, names, cues) => {
  const said = CAMERAS.map((camera) => watch(fightType, names, camera).cues);
  expect(said).toEqual(CAMERAS.map(() => cues));
});

// The points must be listed in rising order, as `watch` sorts them: wrists before ankles.
test.each<[string, MoveName, number[]]>([
  ["squat", "squat", []],
  ["squat", "squatSideways", []],
  ["jack", "jack", []],
  ["jack", "slowJack", []],
  ["jack", "stillFeetJack", [...WRISTS, ...ANKLES]],
  ["high_knees", "highKnees", []],
  ["lunge", "leftLunge", []],
  ["push_ups", "pushUp", []],
  ["sit_up", "sitUp", []],
  ["pull_ups", "pullUp", []],
])("the form of a %s done as %s is wrong at %j", (fightType, name, points) => {
  const faults = CAMERAS.map((camera) => watch(fightType, times(4, name), camera).faults);
  expect(faults).toEqual(CAMERAS.map(() => points));
});
