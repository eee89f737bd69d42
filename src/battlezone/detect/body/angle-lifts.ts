import type { BodyPose } from "./body-pose";
import { BODY_LINE, clearer, flatAngle, jointAngle, needsSide } from "./geometry";
import { allSeen, LEFT, type PosePoints, PULL_UP_JOINTS, RIGHT, seen } from "./landmarks";
import { held, type LiftStep, poseWait, waiting } from "./readiness";

/** A lift that is counted by the angle of one joint, bent and stretched again. */
interface AngleLift {
  /** The camera angle that must be mended first, "unseen" when it cannot be told. */
  fault: (points: PosePoints) => "side" | "hang" | "unseen" | null;
  /** The joint's angle in degrees; null when the frame cannot be judged. */
  angle: (body: BodyPose) => number | null;
  stretched: { phase: string; angle: number };
  bent: { phase: string; angle: number };
}

type Joint = readonly [number, number, number];

const LEFT_ARM: Joint = [LEFT.shoulder, LEFT.elbow, LEFT.wrist];
const RIGHT_ARM: Joint = [RIGHT.shoulder, RIGHT.elbow, RIGHT.wrist];
const LEFT_HIP: Joint = [LEFT.shoulder, LEFT.hip, LEFT.knee];
const RIGHT_HIP: Joint = [RIGHT.shoulder, RIGHT.hip, RIGHT.knee];

export const stepPushUp = stepByAngle({
  fault: sideFault,
  angle: pushUpAngle,
  stretched: { phase: "up", angle: 160 },
  bent: { phase: "down", angle: 90 },
});

export const stepSitUp = stepByAngle({
  fault: sideFault,
  angle: (body) => {
    const hip = clearer(body.landmarks, LEFT_HIP, RIGHT_HIP);
    return hip && flatAngle(body, ...hip);
  },
  stretched: { phase: "lying", angle: 150 },
  bent: { phase: "curled", angle: 100 },
});

export const stepPullUp = stepByAngle({
  fault: (points) => (allSeen(points, PULL_UP_JOINTS) ? null : "hang"),
  angle: pullUpAngle,
  stretched: { phase: "straight", angle: 150 },
  bent: { phase: "bent", angle: 90 },
});

/** A rep counts when the joint is stretched again after a full bend. */
function stepByAngle({ fault, angle, stretched, bent }: AngleLift) {
  return (phase: string, body: BodyPose, now: number): LiftStep => {
    const wrong = fault(body.landmarks);
    if (wrong) return held(waiting(phase) ? "wait" : phase, wrong === "unseen" ? null : wrong);

    const measured = angle(body);
    const isStretched = measured !== null && measured >= stretched.angle;
    if (waiting(phase)) return poseWait(phase, isStretched, now, stretched.phase);
    if (phase === bent.phase) {
      return isStretched ? { ...held(stretched.phase), added: 1 } : held(phase);
    }
    return held(measured !== null && measured <= bent.angle ? bent.phase : stretched.phase);
  };
}

function sideFault(points: PosePoints): "side" | "unseen" | null {
  const turn = needsSide(points);
  if (turn === null) return "unseen";
  return turn ? "side" : null;
}

/** The elbow of the clearer arm, while the body is straight: with a sagging body the rep waits. */
function pushUpAngle(body: BodyPose): number | null {
  const arm = clearer(body.landmarks, LEFT_ARM, RIGHT_ARM);
  if (!arm) return null;
  const side = arm === LEFT_ARM ? LEFT : RIGHT;
  const line = flatAngle(body, side.shoulder, side.hip, side.ankle);
  return line !== null && line >= BODY_LINE ? flatAngle(body, ...arm) : null;
}

/** The elbow of the clearer arm that hangs from the bar. */
function pullUpAngle(body: BodyPose): number | null {
  const hanging = [LEFT_ARM, RIGHT_ARM].filter((arm) => {
    const [shoulder, elbow, wrist] = arm.map((index) => seen(body.landmarks, index));
    return shoulder && elbow && wrist && wrist.y < shoulder.y;
  });
  if (hanging.length === 0) return null;
  const [first, second = first] = hanging;
  const arm = clearer(body.landmarks, first, second);
  return arm && jointAngle(body, ...arm);
}
