/*
 * Checks the squat counter by feeding it single frames of a posed body, where a bend of 0 stands
 * and 1 is the bottom. Each test first steps an unseen state through a standing frame, which
 * teaches the height of the hips, and then passes the state it got back on to the low frames.
 */
import { squat } from "../testing/body-stances";
import { BODY_VIEW } from "../testing/moving-body";
import { poseBody } from "../testing/posed-body";
import { bodyPose, type FrameSize, type LiftPose } from "./body-pose";
import { LEFT, RIGHT, SHOULDERS } from "./landmarks";
import { type SquatState, stepSquatPose } from "./squat-step";

/** Steps through one frame, of a body as the detector reports it. */
function step(state: SquatState, seen: LiftPose & FrameSize) {
  return stepSquatPose(state, bodyPose(seen, seen));
}

const idle = { phase: "stand", standHip: null, bottomed: false, seenStand: false };

test("a squat so deep that the knees rise above the hips counts, even when only one frame shows it", () => {
  const [stand, deep] = [0, 1].map((bend) => poseBody(squat(bend, 0.64), BODY_VIEW));
  const standing = step(idle, stand);
  expect(step(standing, deep)).toMatchObject({ added: 1 });
  // The same deep frame adds nothing from idle, because seenStand is still false when the bottom
  // is reached.
  expect(step(idle, deep)).toMatchObject({ added: 0 });
});

test.each<[string, number, Record<number, number>]>([
  ["one knee has risen to the hips and the other nearly so", 0, { [LEFT.knee]: 0.44 }],
  ["the nearer foot looks lower from the side", 90, { [RIGHT.ankle]: -0.1 }],
])("a squat counts when %s", (_, turn, heights) => {
  const view = { ...BODY_VIEW, turn };
  const [stand, low] = [0, 1].map((bend) => poseBody(squat(bend, 0.47), view));
  // The heights are measured up from the floor while y runs downwards, so each is scaled and taken
  // from the floor line.
  const landmarks = low.landmarks.map((point, at) =>
    at in heights ? { ...point, y: view.floor - heights[at] * view.scale } : point,
  );
  const standing = step(idle, stand);
  expect(step(standing, { ...low, landmarks })).toMatchObject({ added: 1 });
});

// Without shoulders hipDrop is null, so one open knee cannot end the descent, and bottomed blocks
// a second count.
test("shoulders that are hidden for a moment at the bottom do not make a second rep", () => {
  const flat = { ...BODY_VIEW, aspect: 16 / 9, depth: 0.3 };
  const [stand, bottom] = [0, 1].map((bend) => poseBody(squat(bend, 0.42, 0.1), flat));
  const hidden = bottom.landmarks.map((point, at) => (SHOULDERS.includes(at) ? null : point));
  let state = step(idle, stand);
  const added = [bottom.landmarks, hidden, bottom.landmarks].map((landmarks) => {
    state = step(state, { ...bottom, landmarks });
    return state.added;
  });
  expect(added).toEqual([1, 0, 0]);
});
