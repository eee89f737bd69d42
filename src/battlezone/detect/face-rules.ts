import type { ZoneGame } from "../core/zone-game-table";
import type { GaugeKind } from "./gauge/gauge-dial";
import {
  type FaceJudge,
  judgeBlink,
  judgeLaugh,
  judgeLook,
  judgeWide,
} from "./readers/face-signal";

interface FaceRules {
  /** A fresh one for each stretch of frames. */
  judge: () => FaceJudge;
  /** The verdict that decides the game; the server calls it so, too. */
  sign: "blink" | "laugh" | "away" | "wide";
  /** What a fighter reads until the first frame, when it is decided, and while all is well. */
  starting: string;
  seen: string;
  locked: string;
  /** What the judge says all the time while it learns; it doesn't take `seen` away at once. */
  learning: readonly string[];
  /** The dials that show how good the picture is; null for none. */
  gauge: GaugeKind | null;
}

/** Keeps the games in the type. */
const rulesOf = <Game extends ZoneGame>(rules: Readonly<Record<Game, FaceRules>>) => rules;

/** How the camera judges each game that is played with the face. */
export const FACE_RULES = rulesOf({
  blink: {
    judge: judgeBlink,
    sign: "blink",
    starting: "Starting the eyes.",
    seen: "Blink seen.",
    locked: "Eyes locked.",
    learning: ["Camera is slow", "Eye reading is noisy", "Bring more light", "Hold your eyes open"],
    gauge: "blink",
  },
  laugh: {
    judge: judgeLaugh,
    sign: "laugh",
    starting: "Starting the mouth.",
    seen: "Laugh seen.",
    locked: "Mouth locked.",
    learning: ["Hold a straight face", "Bring more light", "Mouth moved"],
    gauge: "smile",
  },
  // These two are judged anew in every frame, and nothing needs to be held.
  look: {
    judge: judgeLook,
    sign: "away",
    starting: "Starting the face.",
    seen: "Looked away.",
    locked: "Face locked.",
    learning: [],
    gauge: "look",
  },
  wide: {
    judge: judgeWide,
    sign: "wide",
    starting: "Starting the mouth.",
    seen: "Wide open seen.",
    locked: "Mouth locked.",
    learning: [],
    gauge: null,
  },
});

export type FaceMode = keyof typeof FACE_RULES;

const isFaceGame = (game: ZoneGame): game is FaceMode => game in FACE_RULES;

/** The dials that a game shows; null for none. */
export const gaugeOf = (game: ZoneGame): GaugeKind | null =>
  isFaceGame(game) ? FACE_RULES[game].gauge : null;
