import { textOf } from "../../../services/http/json-record";
import type { PoseLandmark } from "../body/landmarks";
import type { LiftFrame } from "../body/watch-step";
import type { LumaStats } from "../camera/light";
import type { BodyMaskStats } from "../camera/mask-stats";
import type { FaceRaw } from "../face/face-reading";
import type { HandSample } from "../gestures/gesture-step";
import type { Joint } from "../gestures/joint";

const JOINTS = [
  "nose",
  "leftWrist",
  "rightWrist",
  "leftShoulder",
  "rightShoulder",
  "leftHip",
  "rightHip",
] as const;

export type PoseJoints = Record<(typeof JOINTS)[number], Joint | null>;

/** One frame of a body game, before its time and its lift are known. */
export interface LiftView extends Pick<LiftFrame, "luma" | "pose" | "width" | "height"> {
  /** The detector's own count of its frames; null when it doesn't tell. */
  frame: number | null;
}

/** What the detector says of itself: how it gets ready, or why it sees nothing. */
export interface DetectNote {
  kind: "status" | "error";
  text: string;
}

/** What the phone's detector says, read into the app's own terms. */
export type DetectEvent =
  | DetectNote
  | { kind: "face"; raw: FaceRaw }
  | { kind: "hand"; sample: HandSample }
  | { kind: "pose"; joints: PoseJoints; issue: string }
  | { kind: "lift"; view: LiftView };

type Fields = Record<string, unknown>;

/** Null for whatever the app doesn't know. */
export function readNativeEvent(payload: unknown): DetectEvent | null {
  const event = fieldsOf(payload);
  if (!event) return null;
  switch (event.kind) {
    case "status":
    case "error":
      return { kind: event.kind, text: textOf(event.text) };
    case "face":
      return { kind: "face", raw: readFace(event) };
    case "hand":
      return { kind: "hand", sample: readHand(event) };
    case "pose":
      return { kind: "pose", joints: readJoints(event), issue: textOf(event.issue) };
    case "lift":
      return { kind: "lift", view: readLift(event) };
    default:
      return null;
  }
}

const fieldsOf = (value: unknown): Fields | null =>
  typeof value === "object" && value !== null ? (value as Fields) : null;

/** NaN for what is missing, where `Number` would make a 0 of it. */
const placeOf = (value: unknown) => (value === null || value === "" ? Number.NaN : Number(value));

const numberOf = (value: unknown) => {
  const number = placeOf(value);
  return Number.isFinite(number) ? number : 0;
};

/** A broken number keeps its place as NaN: points and cells are found by their index. */
const numbersOf = (value: unknown) => (Array.isArray(value) ? value.map(placeOf) : []);

function readFace(event: Fields): FaceRaw {
  const matrix = numbersOf(event.matrix);
  const blends = Object.entries(fieldsOf(event.blends) ?? {})
    .map(([name, score]) => [name, placeOf(score)] as const)
    .filter(([, score]) => Number.isFinite(score));
  return {
    width: numberOf(event.width),
    height: numberOf(event.height),
    inferMs: numberOf(event.inferMs),
    landmarks: numbersOf(event.landmarks),
    luma: numbersOf(event.luma),
    blends: Object.fromEntries(blends),
    matrix: matrix.length >= 11 ? matrix : null,
  };
}

const readHand = (event: Fields): HandSample => ({
  black: Boolean(event.black),
  hand: Boolean(event.hand),
  name: textOf(event.name),
  score: numberOf(event.score),
  handPx: numberOf(event.handPx),
});

const readJoints = (event: Fields) =>
  Object.fromEntries(JOINTS.map((name) => [name, readJoint(event[name])])) as PoseJoints;

function readJoint(value: unknown): Joint | null {
  const joint = readNumbers(fieldsOf(value), ["y", "visibility"]);
  return joint && { x: numberOf(fieldsOf(value)?.x), ...joint };
}

/** The named members, when each of them is a number. */
function readNumbers<Name extends string>(
  fields: Fields | null,
  names: readonly Name[],
): Record<Name, number> | null {
  if (!fields) return null;
  const numbers = names.map((name) => [name, placeOf(fields[name])] as const);
  if (!numbers.every(([, number]) => Number.isFinite(number))) return null;
  return Object.fromEntries(numbers) as Record<Name, number>;
}

function readLift(event: Fields): LiftView {
  return {
    luma: readNumbers(fieldsOf(event.luma), ["mean", "nearBlack"]) satisfies LumaStats | null,
    pose: readBody(fieldsOf(event.pose)),
    width: numberOf(event.width),
    height: numberOf(event.height),
    frame: Number.isFinite(placeOf(event.frame)) ? placeOf(event.frame) : null,
  };
}

const MASK = [
  "width",
  "height",
  "coverage",
  "edgeTop",
  "edgeRight",
  "edgeBottom",
  "edgeLeft",
] as const;

function readBody(pose: Fields | null): LiftView["pose"] {
  if (!pose) return null;
  const landmarks = readPoints(pose.landmarks);
  const mask: BodyMaskStats | null = readNumbers(fieldsOf(pose.mask), MASK);
  if (!mask && !landmarks.some(Boolean)) return null;
  return { landmarks, world: readPoints(pose.world), mask };
}

/** No body model has more. */
const MOST_POINTS = 64;

/** A broken point leaves its place empty: the judges know the joints by their index. */
function readPoints(list: unknown): (PoseLandmark | null)[] {
  if (!Array.isArray(list)) return [];
  return list
    .slice(0, MOST_POINTS)
    .map((point) => readNumbers(fieldsOf(point), ["x", "y", "z", "visibility"]));
}
