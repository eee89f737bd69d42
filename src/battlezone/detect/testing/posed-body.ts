import type { FrameSize, LiftPose } from "../body/body-pose";
import { LEFT, NOSE, type PoseLandmark, RIGHT } from "../body/landmarks";

/** Metres in the body's own space: x to the person's left, y up from the floor, z forwards. */
export type Point = readonly [x: number, y: number, z: number];

/** Where a person holds hips, feet and hands; the joints between follow. */
export interface Stance {
  hips: Point;
  /** The torso's tilt from upright in degrees: 90 lies face down, -90 on the back. */
  lean: number;
  /** Left, right. */
  ankles: readonly [Point, Point];
  wrists: readonly [Point, Point];
  /** Which way the left knee and elbow point; the right ones mirror them. */
  knees: Point;
  elbows: Point;
}

/** How the camera sees the body. */
export interface BodyView {
  /** 0 faces the camera, 90 shows the person's right side. */
  turn: number;
  /** Picture heights per metre. */
  scale: number;
  /** Where the person's starting point lies in the picture. */
  x: number;
  floor: number;
  /** Width of the picture over its height. */
  aspect: number;
  /** The share of the true depth that the detector makes out in the picture. */
  depth: number;
}

/** The same place on both sides of the body. */
export function pair([x, y, z]: Point): [Point, Point] {
  return [
    [x, y, z],
    [-x, y, z],
  ];
}

const THIGH = 0.43;
const SHANK = 0.42;
const TORSO = 0.5;
const UPPER_ARM = 0.29;
const FOREARM = 0.26;
const HALF_HIPS = 0.11;
const HALF_SHOULDERS = 0.18;

interface PosedBody extends LiftPose, FrameSize {
  landmarks: PoseLandmark[];
  /** Around the hips. */
  world: PoseLandmark[];
}

/** The body as a camera detector reports it. */
export function poseBody(stance: Stance, view: BodyView): PosedBody {
  const [cosine, sine] = [Math.cos, Math.sin].map((of) => of((view.turn * Math.PI) / 180));
  const seenFrom = ([x, y, z]: Point) => ({
    x: x * cosine + z * sine,
    y: -y,
    z: x * sine - z * cosine,
  });
  const hips = seenFrom(stance.hips);
  const across = view.scale / view.aspect;
  const joints = jointsOf(stance).map(seenFrom);
  return {
    mask: null,
    width: 1000 * view.aspect,
    height: 1000,
    world: joints.map(({ x, y, z }) => ({
      x: x - hips.x,
      y: y - hips.y,
      z: z - hips.z,
      visibility: 0.95,
    })),
    landmarks: joints.map((joint) => {
      const x = view.x + joint.x * across;
      const y = view.floor + joint.y * view.scale;
      const inside = x >= 0 && x <= 1 && y >= 0 && y <= 1;
      return { x, y, z: (joint.z - hips.z) * across * view.depth, visibility: inside ? 0.95 : 0.1 };
    }),
  };
}

/** All 33 points of the model. Only the joints are exact; face, hands and feet round the figure off. */
function jointsOf(stance: Stance): Point[] {
  const pitch = (stance.lean * Math.PI) / 180;
  const up: Point = [0, Math.cos(pitch), Math.sin(pitch)];
  const front: Point = [0, -Math.sin(pitch), Math.cos(pitch)];
  const neck = plus(stance.hips, up, TORSO);
  const face = (x: number, above: number, ahead: number) =>
    plus(plus(plus(neck, [x, 0, 0]), up, above), front, ahead);
  const joints: Point[] = [];
  joints[NOSE] = face(0, 0.22, 0.12);

  [LEFT, RIGHT].forEach((side, at) => {
    const out = at === 0 ? 1 : -1;
    const mirrored = ([x, y, z]: Point): Point => [x * out, y, z];
    const hip = plus(stance.hips, [HALF_HIPS * out, 0, 0]);
    const shoulder = plus(neck, [HALF_SHOULDERS * out, 0, 0]);
    const ankle = stance.ankles[at];
    const wrist = stance.wrists[at];
    const elbow = hinge(shoulder, wrist, UPPER_ARM, FOREARM, mirrored(stance.elbows));
    joints[side.shoulder] = shoulder;
    joints[side.elbow] = elbow;
    joints[side.wrist] = wrist;
    joints[side.hip] = hip;
    joints[side.knee] = hinge(hip, ankle, THIGH, SHANK, mirrored(stance.knees));
    joints[side.ankle] = ankle;

    const eye = 1 + at * 3;
    joints[eye] = face(0.015 * out, 0.26, 0.1);
    joints[eye + 1] = face(0.03 * out, 0.26, 0.1);
    joints[eye + 2] = face(0.045 * out, 0.26, 0.09);
    joints[7 + at] = face(0.075 * out, 0.24, 0);
    joints[9 + at] = face(0.025 * out, 0.18, 0.1);
    const hand = unit(plus(wrist, elbow, -1));
    joints[17 + at] = plus(plus(wrist, hand, 0.08), [0.03 * out, 0, 0]);
    joints[19 + at] = plus(wrist, hand, 0.1);
    joints[21 + at] = plus(plus(wrist, hand, 0.05), [-0.03 * out, 0, 0]);
    joints[29 + at] = plus(ankle, [0, -0.05, -0.05]);
    joints[31 + at] = plus(ankle, [0, -0.06, 0.14]);
  });
  return joints;
}

/** The knee or elbow between the two ends of a limb, on the side where `pole` points. */
function hinge(from: Point, to: Point, upper: number, lower: number, pole: Point): Point {
  const reach = plus(to, from, -1);
  const along = unit(reach);
  const length = Math.min(Math.hypot(...reach), upper + lower);
  const share = (upper ** 2 - lower ** 2 + length ** 2) / (2 * length);
  const aside = unit(plus(pole, along, -dot(pole, along)));
  return plus(plus(from, along, share), aside, Math.sqrt(Math.max(0, upper ** 2 - share ** 2)));
}

function plus([ax, ay, az]: Point, [bx, by, bz]: Point, times = 1): Point {
  return [ax + bx * times, ay + by * times, az + bz * times];
}

function dot([ax, ay, az]: Point, [bx, by, bz]: Point): number {
  return ax * bx + ay * by + az * bz;
}

function unit(a: Point): Point {
  return plus([0, 0, 0], a, 1 / (Math.hypot(...a) || 1));
}
