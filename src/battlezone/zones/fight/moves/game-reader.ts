import type { FaceMode } from "../../../detect/detection";
import type { ZoneGame } from "../zone-game";

/** Who reads the camera in a game. */
export type GameReader =
  | { kind: "face"; game: FaceMode }
  | { kind: "hand"; game: "draw" | "rps" | "call" | "statue" }
  | { kind: "body"; game: "hands" | "lean" | "statue" };

/** Null in a statue fight that has called no pose yet. */
export function gameReader(game: ZoneGame, calledShape: string): GameReader | null {
  switch (game) {
    case "draw":
    case "rps":
    case "call":
      return { kind: "hand", game };
    case "hands":
    case "lean":
      return { kind: "body", game };
    case "statue":
      if (calledShape === "up") return { kind: "body", game };
      return isHandShape(calledShape) ? { kind: "hand", game } : null;
    default:
      return { kind: "face", game };
  }
}

const isHandShape = (shape: string) => shape === "rock" || shape === "paper";

/** What a fighter reads until the first frame. */
export function startingCue(reader: GameReader | null): string {
  if (reader?.kind === "body") return "Starting the pose.";
  if (reader?.kind === "hand") return "Starting the hand.";
  if (reader?.game === "laugh" || reader?.game === "wide") return "Starting the mouth.";
  return reader?.game === "look" ? "Starting the face." : "Starting the eyes.";
}
