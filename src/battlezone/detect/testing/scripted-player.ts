import type { DetectPayload } from "../../../platform/battlezone/modules.types";
import type { Lift } from "../../core/lift-table";
import type { DetectMode } from "../readers/native-detect";
import { BODY_MOVES, type BodyMove, startPose } from "./body-moves";
import { lengthOf, lookAt, type Move } from "./movement";
import { bodyFrame } from "./moving-body";
import { FACE_MOVES, type FaceLook, faceFrame, RESTING_FACE } from "./moving-face";
import { HAND_MOVES, type HandMove, handFrame } from "./moving-hand";
import { JOINTS_MOVES, type JointsLook, jointsFrame, RESTING_JOINTS } from "./moving-joints";

/** What somebody does before the camera, again and again; they keep still in what isn't told. */
interface Player {
  body?: BodyMove;
  face?: readonly Move<FaceLook>[];
  joints?: readonly Move<JointsLook>[];
  hand?: readonly HandMove[];
  /** Stands and shows themselves like this even while they keep still. */
  isAlways?: boolean;
}

const { nobody, inTheDark, stand } = BODY_MOVES;

/** A hand that changes no more: begun again and again, its shape would be unsure each time. */
const held = (moves: readonly HandMove[]): HandMove[] =>
  moves.map(({ sign }) => ({ sign, ms: Number.POSITIVE_INFINITY }));

export const PLAYERS = {
  Squats: { body: BODY_MOVES.deepSquat },
  "Shallow squats": { body: BODY_MOVES.shallowSquat },
  "Squats with the head out": { body: BODY_MOVES.headOut },
  "Jumping jacks": { body: BODY_MOVES.jack },
  "High knees": { body: BODY_MOVES.highKnees },
  Lunges: { body: BODY_MOVES.leftLunge },
  "Push ups": { body: BODY_MOVES.pushUp },
  "Sit ups": { body: BODY_MOVES.sitUp },
  "Pull ups": { body: BODY_MOVES.pullUp },
  Blinks: { face: [...FACE_MOVES.blink, ...FACE_MOVES.still] },
  Smiles: { face: FACE_MOVES.smile },
  "Turns away": { face: FACE_MOVES.lookAway },
  "Opens the mouth": { face: FACE_MOVES.gape },
  Fist: { hand: held(HAND_MOVES.rock) },
  Palm: { hand: held(HAND_MOVES.paper) },
  Scissors: { hand: held(HAND_MOVES.scissors) },
  "Hands up": { joints: JOINTS_MOVES.handsUp },
  "Keeps their hands up": { joints: JOINTS_MOVES.handsUp, isAlways: true },
  Leans: { joints: JOINTS_MOVES.lean },
  Nobody: {
    body: nobody,
    face: [{ ms: 1000, gone: 1 }],
    joints: [{ ms: 1000, gone: 1 }],
    isAlways: true,
  },
  Darkness: { body: inTheDark, face: [{ ms: 1000, light: 0.01 }], isAlways: true },
} satisfies Record<string, Player>;

export type PlayerName = keyof typeof PLAYERS;

/** Who does each lift as it should be done. */
const LIFTERS = {
  squat: "Squats",
  jack: "Jumping jacks",
  high_knees: "High knees",
  lunge: "Lunges",
  push_ups: "Push ups",
  sit_up: "Sit ups",
  pull_ups: "Pull ups",
} satisfies Record<Lift, PlayerName>;

export const liftMove = (lift: Lift): BodyMove => PLAYERS[LIFTERS[lift]].body;

/** Long enough to be learned, and for a start pose to be held. */
const REST_MS = 2000;
const SERIES = 5;

/** Rests, does the same five times, and rests again: the time within the movement, null at rest. */
function timeIn(length: number, ms: number): number | null {
  const at = ms % (REST_MS + SERIES * length);
  return at < REST_MS ? null : (at - REST_MS) % length;
}

/** The event that the phone's detector would send of this player, so long after they began. */
export function playerEvent(
  name: PlayerName,
  mode: DetectMode,
  ms: number,
  noise: () => number,
): DetectPayload {
  const { body = stand, face = [], joints = [], hand = [], isAlways }: Player = PLAYERS[name];
  const lookOf = <Look extends Record<keyof Look, number>>(
    rest: Look,
    moves: readonly Move<Look>[],
  ) => {
    if (isAlways) return { ...rest, ...moves[0] };
    return lookAt(rest, moves, timeIn(lengthOf(moves), ms) ?? Number.POSITIVE_INFINITY);
  };

  if (mode === "lift") {
    const at = isAlways ? ms : timeIn(body.ms, ms);
    const view = bodyFrame(at === null ? startPose(body, REST_MS) : body, at ?? 0, noise);
    return { kind: "lift", ...view };
  }
  if (mode === "pose") {
    return { kind: "pose", issue: "", ...jointsFrame(lookOf(RESTING_JOINTS, joints), noise) };
  }
  if (mode === "hand") {
    return { kind: "hand", ...handFrame(hand, ms % (lengthOf(hand) || 1), noise) };
  }
  return { kind: "face", ...faceFrame(lookOf(RESTING_FACE, face), noise) };
}
