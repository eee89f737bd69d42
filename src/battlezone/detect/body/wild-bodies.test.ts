/*
 * Feeds damaged bodies of every lift through stepWatch and counts the reps. The helper films a
 * scripted player, lets the test spoil each pose, and leaves the light and size of the frame as
 * they were, so that only the body is at fault. Rubbish must count nothing, and a partly broken
 * body no more than the whole one.
 */
import type { Lift } from "../../core/lift-table";
import { ALL_LIFTS } from "../../core/lifts";
import { startPhase } from "../lift-rules";
import { bodyFrame } from "../testing/moving-body";
import { seededNoise } from "../testing/noise";
import { liftMove } from "../testing/scripted-player";
import type { LiftPose } from "./body-pose";
import type { PoseLandmark, PosePoints } from "./landmarks";
import { idleWatch, stepWatch } from "./watch-step";

/** Reps of twenty seconds of the lift, filmed at 15 frames a second, its body changed by `spoil`. */
function reps(lift: Lift, spoil: (pose: LiftPose) => LiftPose, time = (ms: number) => ms): number {
  const noise = seededNoise(7);
  let state = { ...idleWatch, phase: startPhase(lift) };
  let count = 0;
  // The film starts 1.5 seconds early with the movement held at 0, so the start pose stands still
  // before the first rep.
  for (let ms = -1500; ms < 20_000; ms += 1000 / 15) {
    const { pose, ...seen } = bodyFrame(liftMove(lift), Math.max(0, ms), noise);
    const frame = {
      ...seen,
      fightType: lift,
      now: time(ms),
      live: true,
      pose: pose && spoil(pose),
    };
    state = stepWatch(state, frame);
    count += state.added;
  }
  return count;
}

/**
 * The last value is finite, so a check for finite numbers alone lets it through although it lies
 * far outside any picture.
 */
const WRONG = [Number.NaN, Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY, 1e300];

test.each(ALL_LIFTS)("rubbish never counts as %s", (lift) => {
  const all =
    (change: (point: PoseLandmark, at: number) => PoseLandmark | null) => (pose: LiftPose) => {
      const changed = (points: PosePoints) => points.map((point, at) => point && change(point, at));
      return { landmarks: changed(pose.landmarks), world: changed(pose.world), mask: null };
    };
  const rubbish = [
    () => ({ landmarks: [], world: [], mask: null }),
    all(() => null),
    ...WRONG.map((wrong) => all((point) => ({ ...point, y: wrong }))),
    ...WRONG.map((wrong) =>
      all((point) => ({ ...point, visibility: wrong, x: 0.5, y: 0.5, z: 0 })),
    ),
  ];
  expect(rubbish.map((spoil) => reps(lift, spoil))).toEqual(rubbish.map(() => 0));
});

test.each(ALL_LIFTS)("a body with broken points gives no %s too many", (lift) => {
  const random = seededNoise(3);
  const broken = (points: PosePoints) =>
    points.map((point, at) => {
      const luck = random();
      // Noise below 2 leaves the point alone, from 2 to 2.3 removes it, and above that ruins one
      // coordinate: x at odd places, z at even ones.
      if (!point || luck < 2) return point;
      return luck < 2.3 ? null : { ...point, [at % 2 ? "x" : "z"]: WRONG[at % WRONG.length] };
    });
  const whole = reps(lift, (pose) => pose);
  const spoilt = reps(lift, ({ landmarks, world }) => ({
    landmarks: broken(landmarks),
    world: broken(world),
    mask: null,
  }));
  // Without this floor the next check would also pass if nothing had counted at all.
  expect(whole).toBeGreaterThan(5);
  expect(spoilt).toBeLessThanOrEqual(whole);
});
