/*
 * Turns one camera report of a hand into a shape, a hint for the player and a line of detail. Each
 * frame is judged alone, without state; holding a shape over time is left to rules such as
 * runCallHold. A shape is named only when there is no hint.
 */
import { finite, twoDecimals } from "../numbers";

/** What the camera detector says of one hand. */
export interface HandSample {
  black: boolean;
  hand: boolean;
  /** The detector's own name of the gesture, such as "Closed_Fist". */
  name: string;
  score: number;
  handPx: number;
}

export type HandShape = "rock" | "paper" | "scissors" | "unclear";

const NO_HAND: HandSample = { black: false, hand: false, name: "", score: 0, handPx: 0 };

function shapeOf(name: string): HandShape {
  if (name === "Closed_Fist") return "rock";
  if (name === "Open_Palm") return "paper";
  return name === "Victory" ? "scissors" : "unclear";
}

/**
 * The first problem found wins, so a black picture hides all the others.
 */
function handIssue({ black, hand, name }: HandSample, score: number, handPx: number): string {
  if (black) return "Camera picture is black.";
  if (!hand) return "Show one hand.";
  if (handPx < 40) return "Bring your hand closer.";
  if (score < 0.5) return "Hold the shape steady.";
  return shapeOf(name) === "unclear" ? "Hold rock, paper, or scissors." : "";
}

export function runGestureStep(sample: HandSample | null): {
  shape: HandShape;
  issue: string;
  detail: string;
} {
  const seen = sample ?? NO_HAND;
  // A broken score must become 0: NaN < 0.5 is false, so it would pass as steady.
  const score = finite(seen.score, 0);
  const handPx = finite(seen.handPx, 0);
  const issue = handIssue(seen, score, handPx);
  return {
    shape: issue ? "unclear" : shapeOf(seen.name),
    issue,
    detail: seen.hand
      ? `${seen.name || "hand"} · ${twoDecimals(score)} · ${Math.round(handPx)}px`
      : "",
  };
}
