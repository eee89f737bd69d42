/*
 * Pins the hints and single-frame verdicts of the hand, hands-up and lean rules at values close to
 * their limits. The hold state starts as null each time, so what is checked is the current frame
 * and not a held pose. The joints come from the resting body without noise, and each row moves or
 * hides just what it tests.
 */
import { jointsFrame, RESTING_JOINTS } from "../testing/moving-joints";
import { runGestureStep } from "./gesture-step";
import { runHandsStep } from "./hands-step";
import { runLeanStep } from "./lean-step";

/**
 * A sample that passes every check; the detail rounds 0.874 to 0.87 and 112.4 to 112. Each row
 * below spoils it in one way.
 */
const rock = { black: false, hand: true, name: "Closed_Fist", score: 0.874, handPx: 112.4 };

// At 39.9 px the hand is too small although the detail shows 40px, as the limit is tested before
// rounding. The name "toString" guards against reading shapes from a plain object, which inherits
// a member of that name.
test.each([
  [rock, "rock", "", "Closed_Fist · 0.87 · 112px"],
  [{ ...rock, black: true }, "unclear", "Camera picture is black.", "Closed_Fist · 0.87 · 112px"],
  [null, "unclear", "Show one hand.", ""],
  [{ ...rock, hand: false }, "unclear", "Show one hand.", ""],
  [{ ...rock, handPx: 39.9 }, "unclear", "Bring your hand closer.", "Closed_Fist · 0.87 · 40px"],
  [{ ...rock, score: 0.49 }, "unclear", "Hold the shape steady.", "Closed_Fist · 0.49 · 112px"],
  [
    { ...rock, score: Number.NaN },
    "unclear",
    "Hold the shape steady.",
    "Closed_Fist · 0.00 · 112px",
  ],
  [{ ...rock, name: "" }, "unclear", "Hold rock, paper, or scissors.", "hand · 0.87 · 112px"],
  [
    { ...rock, name: "toString" },
    "unclear",
    "Hold rock, paper, or scissors.",
    "toString · 0.87 · 112px",
  ],
])("a hand as %j is %s: %s", (sample, shape, issue, detail) => {
  expect(runGestureStep(sample)).toEqual({ shape, issue, detail });
});

const { nose, leftWrist: left, rightWrist: right, ...trunk } = jointsFrame(RESTING_JOINTS, () => 0);
/**
 * y runs downwards, so less is higher. 0.031 just clears the margin of 0.03, while the 0.02 in the
 * second row does not.
 */
const above = { ...left, y: nose.y - 0.031 };

test.each([
  ["Both hands up.", { nose, left, right }],
  ["Both hands up.", { nose, left: above, right: { ...right, y: nose.y - 0.02 } }],
  ["", { nose, left: above, right: above }],
  ["Show both wrists.", { nose, left: above, right: { ...above, visibility: 0.4 } }],
  ["Show both wrists.", { nose, left: null, right }],
  ["Step into the frame.", { nose: null, left: above, right: above }],
])("the hands-up game says %j", (issue, joints) => {
  expect(runHandsStep(null, { now: 0, ...joints })).toMatchObject({ issue, raised: issue === "" });
});

test("the hands-up game without a body asks for one", () => {
  expect(runHandsStep(null, null).issue).toBe("Step into the frame.");
});

// Hints start at a shift of 0.03 and a lean at 0.08. That 0.081 leans to both sides needs resting
// shoulders within 0.001 of the middle of the hips.
test.each([
  ["", 0, false],
  ["Hold still.", 0.05, false],
  ["", 0.081, true],
  ["", -0.081, true],
])("the lean game says %j to shoulders shifted by %f", (issue, shift, leaning) => {
  // Both shoulders move by the same amount, so their middle moves by exactly `shift`.
  const shifted = (joint: typeof nose) => ({ ...joint, x: joint.x + shift });
  const { leftShoulder, rightShoulder } = trunk;
  const moved = { leftShoulder: shifted(leftShoulder), rightShoulder: shifted(rightShoulder) };
  expect(runLeanStep(null, { now: 0, ...trunk, ...moved })).toMatchObject({ issue, leaning });
});

test("the lean game needs both hips", () => {
  // The hip is moved as well as hidden: were it still counted, the shift would not be 0.
  const leftHip = { ...trunk.leftHip, x: 0.1, visibility: 0.4 };
  const lean = runLeanStep(null, { now: 0, ...trunk, leftHip });
  expect(lean).toMatchObject({ issue: "Show your shoulders and hips.", shift: 0, leaning: false });
});
