import type { BodyPose } from "../body/body-pose";
import { bodySpan } from "../body/geometry";
import { BODY_POINTS, LEFT, RIGHT } from "../body/landmarks";
import { squatPicture } from "../body/legs";
import { pullCheck, pushChecks, sitCheck } from "./floor-bar-checks";
import { blankForm, type FormCheck, type FormRead } from "./form-read";
import { hipLevel, kneeLine, kneeWidth, shoulderCheck } from "./stance-checks";
import { highKneeChecks, jackCheck, lungeCheck } from "./standing-checks";

const LEAST_SPAN = 0.2;

/** What share of the lift's checks one frame passes, and which points are out of line. */
export function gradeForm(fightType: string, body: BodyPose): FormRead {
  const points = body.landmarks;
  if (points.length < BODY_POINTS || bodySpan(points) < LEAST_SPAN) return blankForm;
  if (fightType === "squat" && !squatPicture(points)) return blankForm;

  const judged = checksOf(fightType, body).filter((check) => check !== null);
  if (judged.length === 0) return blankForm;
  const failed = judged.filter((check) => !check.ok);
  const bad = new Set(failed.flatMap((check) => check.points));
  return {
    accuracy: Math.round(((judged.length - failed.length) * 100) / judged.length),
    bad: [...bad].sort((a, b) => a - b),
  };
}

function checksOf(fightType: string, body: BodyPose): (FormCheck | null)[] {
  const points = body.landmarks;
  switch (fightType) {
    case "jack":
      return [shoulderCheck(points), jackCheck(points)];
    case "high_knees":
      return [shoulderCheck(points), ...highKneeChecks(body)];
    case "lunge":
      return [shoulderCheck(points), lungeCheck(body)];
    case "push_ups":
      return pushChecks(body);
    case "sit_up":
      return [sitCheck(points)];
    case "pull_ups":
      return [pullCheck(points)];
    default:
      return [
        shoulderCheck(points),
        hipLevel(points),
        kneeWidth(body.figure),
        kneeLine(body, LEFT),
        kneeLine(body, RIGHT),
      ];
  }
}
