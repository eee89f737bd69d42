/*
 * Turns one body into a grade by running the checks of its lift. A check that is null could not be
 * judged and counts neither for nor against, so two passes, one failure and one null give 67.
 */
import type { BodyPose } from "../body/body-pose";
import { bodySpan } from "../body/geometry";
import { BODY_POINTS } from "../body/landmarks";
import { rulesOf } from "../lift-rules";
import { blankForm, type FormRead } from "./form-read";

const LEAST_SPAN = 0.2;

/** What share of the lift's checks one frame passes, and which points are out of line. */
export function gradeForm(fightType: string, body: BodyPose): FormRead {
  const points = body.landmarks;
  if (points.length < BODY_POINTS || bodySpan(points) < LEAST_SPAN) return blankForm;

  const judged = rulesOf(fightType)
    .checks(body)
    .filter((check) => check !== null);
  // Without this, the share below would be 0 / 0, which is NaN.
  if (judged.length === 0) return blankForm;
  const failed = judged.filter((check) => !check.ok);
  const bad = new Set(failed.flatMap((check) => check.points));
  return {
    accuracy: Math.round(((judged.length - failed.length) * 100) / judged.length),
    bad: [...bad].sort((a, b) => a - b),
  };
}
