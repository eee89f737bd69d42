/*
 * Plays filmed moves through stepWatch at 50 ms a frame and compares the reps counted with the
 * number expected. Every move is run once for each pairing of frame size and depth, and each run
 * starts from a fresh state.
 */
import { startPhase } from "../lift-rules";
import { stay } from "../testing/body-moves";
import { type FilmedMove, filmedFrame } from "../testing/filmed-body";
import { FACING_SQUATS, HALF_SQUATS, PUSH_UPS, SIDE_SQUATS } from "../testing/filmed-moves";
import { seededNoise } from "../testing/noise";
import { idleWatch, stepWatch } from "./watch-step";

const UPRIGHT = { width: 720, height: 1280 };
const WIDE = { width: 1280, height: 720 };
const CAMERAS = [UPRIGHT, WIDE].flatMap((size) => [0.3, 1].map((depth) => ({ size, depth })));

/**
 * Longer than the 1000 ms for which poseWait wants the start pose held.
 */
const HOLD_MS = 1500;
const REP_MS = 2800;

/** What counts of two repetitions, for each camera. */
function reps(fightType: string, move: FilmedMove): number[] {
  return CAMERAS.map(({ size, depth }) => {
    const noise = seededNoise(1);
    let state = { ...idleWatch, phase: startPhase(fightType) };
    let count = 0;
    for (let now = 0; now < HOLD_MS + 2 * REP_MS; now += 50) {
      // The bend stays 0 during the hold, then the share of the rep runs from 0 up to 1 twice: at
      // 2900 ms it is 0.5, and at 4300 ms it is back at 0.
      const bend = now < HOLD_MS ? 0 : stay(((now - HOLD_MS) / REP_MS) % 1);
      const view = filmedFrame(move, bend, size, depth, noise);
      state = stepWatch(state, { fightType, now, live: true, ...view });
      // The added field covers one frame only, so the total has to be summed here.
      count += state.added;
    }
    return count;
  });
}

test.each<[string, string, number, FilmedMove[]]>([
  ["full squats", "squat", 2, [...FACING_SQUATS, ...SIDE_SQUATS]],
  ["half squats", "squat", 0, HALF_SQUATS],
  ["squats that face the camera", "lunge", 0, FACING_SQUATS],
  ["push-ups", "push_ups", 2, PUSH_UPS],
])("of two %s, a judge of %s counts %i", (_, fightType, count, moves) => {
  const counts = moves.map((move) => reps(fightType, move));
  // Compares a list of counts per move rather than one sum, so a rep too many in one camera cannot
  // make up for a rep missed in another.
  expect(counts).toEqual(moves.map(() => CAMERAS.map(() => count)));
});
