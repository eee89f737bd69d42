import { NUMBER_TEXT, rulesFrom } from "../rule-text";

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

interface GestureRules {
  runGestureStep(sample: HandSample | null): { shape: HandShape; issue: string; detail: string };
}

export const GESTURE_LIB = `${NUMBER_TEXT}
function shapeOf(name) {
  if (name === "Closed_Fist") return "rock";
  if (name === "Open_Palm") return "paper";
  return name === "Victory" ? "scissors" : "unclear";
}

function handIssue(sample, score, handPx) {
  if (sample.black) return "Camera picture is black.";
  if (!sample.hand) return "Show one hand.";
  if (handPx < 40) return "Bring your hand closer.";
  if (score < 0.5) return "Hold the shape steady.";
  return shapeOf(sample.name) === "unclear" ? "Hold rock, paper, or scissors." : "";
}

function runGestureStep(sample) {
  var seen = sample || {};
  var score = finite(seen.score, 0);
  var handPx = finite(seen.handPx, 0);
  var issue = handIssue(seen, score, handPx);
  return {
    shape: issue ? "unclear" : shapeOf(seen.name),
    issue: issue,
    detail: seen.hand
      ? (seen.name || "hand") + " · " + twoDecimals(score) + " · " + Math.round(handPx) + "px"
      : ""
  };
}
`;

export const { runGestureStep } = rulesFrom<GestureRules>(GESTURE_LIB, ["runGestureStep"]);
