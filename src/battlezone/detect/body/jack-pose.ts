/*
 * Reads one frame as a jumping-jack stance, from the hands against the shoulders and the feet
 * against the hips. stepJack counts a rep when closed follows open, so a frame that is neither
 * leaves a started rep as it is.
 */
import { span } from "./geometry";
import { allSeen, JACK_JOINTS, LEFT, type PoseLandmark, type PosePoints, RIGHT } from "./landmarks";

interface JackPose {
  armsDown: boolean;
  armsUp: boolean;
  /** Both hands are farther out than their shoulders. */
  armsOut: boolean;
  feetApart: boolean;
  closed: boolean;
  open: boolean;
}

const MARGIN = 0.02;

/** Null unless shoulders, wrists, hips and ankles are all seen. */
export function readJack(points: PosePoints): JackPose | null {
  if (!allSeen(points, JACK_JOINTS)) return null;
  // The cast holds only for the joints checked above; other entries may still be missing.
  const body = points as readonly PoseLandmark[];
  const middle = (body[LEFT.shoulder].x + body[RIGHT.shoulder].x) / 2;
  const arms = [LEFT, RIGHT].map((side) => {
    const shoulder = body[side.shoulder];
    const wrist = body[side.wrist];
    // With the middle at 0.5 and a shoulder at 0.6, the wrist must lie beyond 0.62. Equal signs
    // rule out a hand that has crossed to the other side.
    const reach = wrist.x - middle;
    const width = shoulder.x - middle;
    return {
      up: wrist.y < shoulder.y,
      down: wrist.y > shoulder.y,
      out: reach * width >= 0 && Math.abs(reach) > Math.abs(width) + MARGIN,
    };
  });
  // A wrist exactly level with its shoulder is neither down nor up.
  const armsDown = arms.every((arm) => arm.down);
  const armsUp = arms.every((arm) => arm.up);
  const armsOut = arms.every((arm) => arm.out);
  const feetApart =
    span(body[LEFT.ankle], body[RIGHT.ankle]) > span(body[LEFT.hip], body[RIGHT.hip]) + MARGIN;
  return {
    armsDown,
    armsUp,
    armsOut,
    feetApart,
    closed: armsDown && !feetApart,
    open: armsUp && armsOut && feetApart,
  };
}
