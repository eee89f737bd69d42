import type { ZoneGame } from "../../../core/zone-game-table";
import { FACE_RULES, type FaceMode } from "../../../detect/detection";
import { BODY_GAMES } from "./body-moves";
import { HAND_GAMES } from "./hand-moves";

type HandGame = keyof typeof HAND_GAMES;
type BodyGame = keyof typeof BODY_GAMES;

/** Who reads the camera in a game. */
export type GameReader =
  | { kind: "face"; game: FaceMode }
  | { kind: "hand"; game: HandGame }
  | { kind: "body"; game: BodyGame };

const isHandGame = (game: ZoneGame): game is HandGame => game in HAND_GAMES;
const isBodyGame = (game: ZoneGame): game is BodyGame => game in BODY_GAMES;

/** Null in a statue fight that has called no pose yet. */
export function gameReader(game: ZoneGame, calledShape: string): GameReader | null {
  if (game === "statue") {
    if (calledShape === "up") return { kind: "body", game };
    return isHandShape(calledShape) ? { kind: "hand", game } : null;
  }
  if (isHandGame(game)) return { kind: "hand", game };
  if (isBodyGame(game)) return { kind: "body", game };
  // The compiler stops here at a game that nobody reads.
  return { kind: "face", game };
}

const isHandShape = (shape: string) => shape === "rock" || shape === "paper";

/** What a fighter reads until the first frame. */
export function startingCue(reader: GameReader | null): string {
  if (reader?.kind === "body") return "Starting the pose.";
  if (reader?.kind === "hand") return "Starting the hand.";
  return reader ? FACE_RULES[reader.game].starting : "Starting the eyes.";
}
