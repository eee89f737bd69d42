import type { ZoneGame } from "../../../core/zone-game-table";
import {
  type PoseJointsFrame,
  runHandsStep,
  runLeanStep,
  runStatueStep,
  wristsUp,
} from "../../../detect/detection";
import { type ShapeMove, statueMove } from "./statue-move";

/** What the hands game asks for once it says "Go"; before that it would lose the fight. */
const HANDS_UP = ["Both hands up.", "Hold both hands."];

/** `isGo`: moves count by now. */
type BodyMoves = (body: PoseJointsFrame, now: number, isGo: boolean) => ShapeMove;

/** What turns the frames of each body game into its cue and its moves: a fresh one for each fight. */
export const BODY_GAMES = {
  hands() {
    let state: Parameters<typeof runHandsStep>[0] = null;
    return (body, now, isGo) => {
      const hands = runHandsStep(state, { now, ...wristsOf(body) });
      state = hands.state;
      if (hands.up) return { cue: "Hands up seen.", shape: "up" };
      const cue = body.issue || (hands.raised ? "Hold both hands." : hands.issue);
      return { cue: !isGo && HANDS_UP.includes(cue) ? "Pose locked." : cue, shape: null };
    };
  },
  lean() {
    let state: Parameters<typeof runLeanStep>[0] = null;
    return (body, now) => {
      const lean = runLeanStep(state, { now, ...body });
      state = lean.state;
      if (lean.lean) return { cue: "Leaned.", shape: "lean" };
      return { cue: body.issue || lean.issue || "Pose locked.", shape: null };
    };
  },
  statue() {
    let state: Parameters<typeof runStatueStep>[0] = null;
    return (body, now) => {
      const pose = wristsUp(wristsOf(body));
      const statue = runStatueStep(state, { now, pose });
      state = statue.state;
      const otherwise = pose ? "Hold both hands." : body.issue || "Both hands up.";
      return statueMove(statue, "up", otherwise);
    };
  },
} satisfies Partial<Record<ZoneGame, () => BodyMoves>>;

const wristsOf = ({ nose, leftWrist: left, rightWrist: right }: PoseJointsFrame) => ({
  nose,
  left,
  right,
});
