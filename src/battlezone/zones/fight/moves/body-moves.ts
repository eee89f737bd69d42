import type { PoseJointsFrame } from "../../../detect/eyes/ZoneReaders";
import { runHandsStep, wristsUp } from "../../../detect/gestures/hands-step";
import { runLeanStep } from "../../../detect/gestures/lean-step";
import { runStatueStep } from "../../../detect/gestures/statue-step";
import type { ShapeMove } from "./hand-moves";
import { statueMove } from "./statue-move";

/** Turns the frames of a body game into its cue and its moves. */
export function createBodyMoves(
  game: "hands" | "lean" | "statue",
): (body: PoseJointsFrame, now: number) => ShapeMove {
  switch (game) {
    case "hands": {
      let state: Parameters<typeof runHandsStep>[0] = null;
      return (body, now) => {
        const hands = runHandsStep(state, { now, ...wristsOf(body) });
        state = hands.state;
        if (hands.up) return { cue: "Hands up seen.", shape: "up" };
        const holding = hands.raised ? "Hold both hands." : hands.issue;
        return { cue: body.issue || holding, shape: null };
      };
    }
    case "lean": {
      let state: Parameters<typeof runLeanStep>[0] = null;
      return (body, now) => {
        const lean = runLeanStep(state, { now, ...body });
        state = lean.state;
        if (lean.lean) return { cue: "Leaned.", shape: "lean" };
        return { cue: body.issue || lean.issue || "Pose locked.", shape: null };
      };
    }
    case "statue": {
      let state: Parameters<typeof runStatueStep>[0] = null;
      return (body, now) => {
        const pose = wristsUp(wristsOf(body));
        const statue = runStatueStep(state, { now, pose });
        state = statue.state;
        const otherwise = pose ? "Hold both hands." : body.issue || "Both hands up.";
        return statueMove(statue, "up", otherwise);
      };
    }
  }
}

const wristsOf = ({ nose, leftWrist: left, rightWrist: right }: PoseJointsFrame) => ({
  nose,
  left,
  right,
});
