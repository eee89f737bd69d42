/*
 * Runs a standing and a fully bent body through stepSquatPose, handing the state from the first
 * frame to the second.
 */
import { stepSquatPose } from "./squat-step";
import { squat } from "./testing/body-stances";
import { BODY_VIEW } from "./testing/moving-body";
import { poseBody } from "./testing/posed-body";

test("a squat so deep that the knees rise above the hips counts, even when only one frame shows it", () => {
  const idle = { phase: "stand", standHip: null, bottomed: false, seenStand: false };
  // At bend 1 the hips are 0.928 - 0.64 = 0.288 m up.
  const [stand, deep] = [0, 1].map((bend) => poseBody(squat(bend, 0.64), BODY_VIEW));
  const standing = stepSquatPose(idle, stand.landmarks, stand.world);
  expect(stepSquatPose(standing, deep.landmarks, deep.world)).toMatchObject({ added: 1 });
  // The same frame adds nothing from idle, where no stand came before it.
  expect(stepSquatPose(idle, deep.landmarks, deep.world)).toMatchObject({ added: 0 });
});
