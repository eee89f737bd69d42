/*
 * Checks the form grade of single frames, from posed stance to result. `poseBody` shows a stance
 * through a view, `bodyPose` reads the body from it, and `gradeForm` returns the accuracy in
 * percent and the indexes of the faulty points. The later tests alter the landmarks in between, to
 * move or hide joints.
 */
import { bodyPose, type FrameSize, type LiftPose } from "../body/body-pose";
import { LEFT, NOSE, RIGHT } from "../body/landmarks";
import { jack, lunge, pullUp, pushUp, raisedKnees, sitUp, squat } from "../testing/body-stances";
import { BODY_VIEW } from "../testing/moving-body";
import { type BodyView, poseBody, type Stance } from "../testing/posed-body";
import { gradeForm } from "./grade-form";

const FRONT = BODY_VIEW;
const SIDE = { ...FRONT, turn: 90, x: 0.28 };
const FLOOR = { ...FRONT, turn: 90, scale: 0.28 };
const BAR = { ...FRONT, scale: 0.34, floor: 0.93 };

const SAGGING: Stance = { ...pushUp(0), hips: [0, 0.12, 0], lean: 40 };

const { shoulder, hip, knee, ankle } = LEFT;

/**
 * `seen` goes in twice because it holds both the landmarks and the size of the frame.
 */
function grade(fightType: string, seen: LiftPose & FrameSize) {
  return gradeForm(fightType, bodyPose(seen, seen));
}

// Each row gives lift, case, stance, view, accuracy and faulty points. The points must stand in
// ascending order, as `gradeForm` sorts them and `toEqual` compares order. An accuracy of null
// means no grade, which is not the same as 0, where every judged check failed.
test.each<[string, string, Stance, BodyView, number | null, number[]]>([
  ["squat", "well done", squat(1, 0.5), FRONT, 100, []],
  ["squat", "well done from the side", squat(1, 0.5), SIDE, 100, []],
  ["squat", "on its way down, turned not quite", squat(0.1, 0.5), { ...SIDE, turn: 75 }, 100, []],
  ["squat", "with caving knees", squat(0.3, 0.5, -1), FRONT, 40, [knee, RIGHT.knee]],
  ["squat", "far away", squat(1, 0.5), { ...FRONT, scale: 0.1 }, null, []],
  ["jack", "closed", jack(0, 160, 0.35), FRONT, 100, []],
  ["jack", "open", jack(1, 160, 0.35), FRONT, 100, []],
  ["jack", "with low arms", jack(1, 75, 0.35), FRONT, 50, [LEFT.wrist, RIGHT.wrist]],
  ["high_knees", "with the knee up", raisedKnees(1, 0), FRONT, 100, []],
  ["high_knees", "with only the foot up", raisedKnees(0.4, 0), FRONT, 67, [hip, knee]],
  ["lunge", "well done", lunge("left", 1, 1), SIDE, 100, []],
  ["lunge", "with a raised foot", raisedKnees(1, 0), SIDE, 50, [ankle]],
  ["push_ups", "well done", pushUp(1), FLOOR, 100, []],
  ["push_ups", "with low hips", SAGGING, FLOOR, 0, [shoulder, hip, ankle]],
  ["sit_up", "well done", sitUp(0.5), FLOOR, 100, []],
  ["pull_ups", "well done", pullUp(0.5), BAR, 100, []],
])("a %s %s", (fightType, _, stance, view, accuracy, bad) => {
  expect(grade(fightType, poseBody(stance, view))).toEqual({ accuracy, bad });
});

// Both knees bend deeply and alike without split feet, which `lungeCheck` reports on the knees.
// Other faults may come with it.
test("a squat in place of a lunge is a fault of the knees", () => {
  expect(grade("lunge", poseBody(squat(1, 0.4), SIDE)).bad).toEqual(expect.arrayContaining([knee]));
});

test("from the side, the nearer shoulder and hip may look lower", () => {
  const body = poseBody(squat(0, 0), SIDE);
  const near = [RIGHT.shoulder, RIGHT.hip];
  // A larger y is lower in the picture. Hips this close together count as level up to 0.08 * 0.35
  // = 0.028, so a shift of 0.04 passes only because the body is seen sideways.
  const landmarks = body.landmarks.map((point, at) =>
    near.includes(at) ? { ...point, y: point.y + 0.04 } : point,
  );
  expect(grade("squat", { ...body, landmarks })).toEqual({ accuracy: 100, bad: [] });
});

test("a hidden shoulder is a fault, a hidden head leaves a squat without a grade", () => {
  const body = poseBody(squat(1, 0.5), FRONT);
  // Null keeps the place of the hidden point, so the other indexes still fit.
  const hiding = (index: number) => ({
    ...body,
    landmarks: body.landmarks.map((point, at) => (at === index ? null : point)),
  });
  const short = { ...body, landmarks: body.landmarks.slice(0, 28) };
  expect(grade("squat", hiding(shoulder))).toEqual({ accuracy: 80, bad: [shoulder] });
  expect(grade("squat", hiding(NOSE)).accuracy).toBeNull();
  expect(grade("squat", short).accuracy).toBeNull();
});
