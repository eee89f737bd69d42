/*
 * Runs whole scenes through stepWatch, from the idle state in the start phase of the lift, and
 * checks what every frame gives. Frames lie 100 ms apart, and each state is the input of the next
 * step, so gaps, darkness and reps build up as they would before a camera.
 */
import { startPhase } from "../lift-rules";
import { BODY_MOVES, type BodyMove } from "../testing/body-moves";
import { bodyFrame } from "../testing/moving-body";
import { idleWatch, type LiftFrame, type LiftWatchState, stepWatch } from "./watch-step";

const still = () => 0;
const noFrame = { luma: null, pose: null, width: 0, height: 0 };

/** Steps through the frames one after another and tells every state. */
function watch(fightType: string, frames: Partial<LiftFrame>[]): LiftWatchState[] {
  let state = { ...idleWatch, phase: startPhase(fightType) };
  return frames.map((frame, at) => {
    // The given frame is spread last, so an empty one is a gap without light or body, while a
    // scene can still override live.
    const whole = { fightType, now: at * 100, live: true, ...noFrame, ...frame };
    state = stepWatch(state, whole);
    return state;
  });
}

/** Frames of one repetition at ten a second. */
function film(move: BodyMove): Partial<LiftFrame>[] {
  return Array.from({ length: move.ms / 100 }, (_, at) => bodyFrame(move, at * 100, still));
}

function reps(states: LiftWatchState[]): number {
  return states.reduce((sum, { added }) => sum + added, 0);
}

const [standing] = film(BODY_MOVES.stand);
/**
 * Light without a pose: the picture is bright enough but nobody is in it.
 */
const lit = { luma: standing.luma };

// After the standing frame three gaps keep the verdict, and the fourth reaches MOST_MISSES and
// clears brightness and distance.
test("nothing is judged before the first light statistics, and the fourth gap takes the verdict back", () => {
  const states = watch("squat", [{}, {}, standing, {}, {}, {}, {}, {}, standing]);
  expect(states.map((state) => [state.ready, state.brightness, state.distanceOk])).toEqual([
    [false, false, false],
    [false, false, false],
    ...Array.from({ length: 4 }, () => [true, true, true]),
    [true, false, false],
    [true, false, false],
    [true, true, true],
  ]);
});

// The fourth empty frame sets the cue and puts misses back to 0; the fifth is then a first miss
// and merely keeps that cue.
test("a missing body is called closer from the fourth frame on", () => {
  const states = watch("squat", [standing, lit, lit, lit, lit, lit, standing]);
  const far = "come closer to the camera.";
  expect(states.map(({ cue }) => cue)).toEqual(["", "", "", "", far, far, ""]);
});

test.each([
  ["squat", BODY_MOVES.squat],
  ["lunge", BODY_MOVES.leftLunge],
])(
  "a flicker of darkness during a %s neither costs the rep nor makes a second one",
  (fightType, move) => {
    const lift = film(move);
    const blank = { accuracy: null, bad: [] };
    lift.forEach((frame, at) => {
      const flicker = { ...frame, luma: { mean: 10, nearBlack: 0.95 } };
      // The dark frame is put in, not swapped for another, so it stands at index at + 1 and no
      // pose of the rep is lost.
      const scene = [lift[0], ...lift.slice(0, at), flicker, ...lift.slice(at), lift[0]];
      const states = watch(fightType, scene);
      // The position is compared along with the reps, so that a failure tells where the flicker
      // was.
      expect([at, reps(states)]).toEqual([at, 1]);
      expect(states[at + 1]).toMatchObject({ cue: "Add light.", brightness: false, form: blank });
    });
  },
);

test.each(["squat", "jack", "highKnees", "leftLunge", "pushUp"] as const)(
  "a %s counts only while the fight is live",
  (name) => {
    const lifts = {
      squat: "squat",
      jack: "jack",
      highKnees: "high_knees",
      leftLunge: "lunge",
      pushUp: "push_ups",
    };
    const move = BODY_MOVES[name];
    // The first pose is held for 1.2 seconds on either side, for lifts that begin by waiting for a
    // held start pose.
    const hold = Array.from({ length: 12 }, () => film(move)[0]);
    const scene = [...hold, ...film(move), ...hold];
    expect(reps(watch(lifts[name], scene))).toBeGreaterThan(0);
    const warmUp = watch(
      lifts[name],
      scene.map((frame) => ({ ...frame, live: false })),
    );
    // Before the fight is live the body is still judged, but the phase stays at the start, so no
    // rep can be half done when it begins.
    expect(reps(warmUp)).toBe(0);
    expect(warmUp[warmUp.length - 1]).toMatchObject({
      phase: startPhase(lifts[name]),
      distanceOk: true,
    });
  },
);

test.each([
  ["jack", BODY_MOVES.jack],
  ["high_knees", BODY_MOVES.highKnees],
])("each frame of a %s is judged, also while a fault of the form may pass", (fightType, move) => {
  for (const frame of film(move)) {
    // Every frame starts from a fresh watch, so no verdict kept from an earlier frame can hide one
    // that fails.
    const [first] = watch(fightType, [frame]);
    expect(first).toMatchObject({ ready: true, brightness: true, distanceOk: true });
  }
});

test("a lift without a rule of its own counts bent and stretched knees", () => {
  const scene = [standing, ...film(BODY_MOVES.squat), standing];
  expect(reps(watch("burpee", scene))).toBe(1);
  expect(reps(watch("", scene))).toBe(1);
});
