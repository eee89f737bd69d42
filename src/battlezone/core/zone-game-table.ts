import type { ImageSourcePropType } from "react-native";
import blink from "../../assets/games/blink.jpg";
import blinkCard from "../../assets/games/cards/blink.jpg";
import laughCard from "../../assets/games/cards/laugh.jpg";
import lookCard from "../../assets/games/cards/look.jpg";
import laugh from "../../assets/games/laugh.jpg";
import look from "../../assets/games/look.jpg";
import type { GameLesson } from "./lift-table";

/** How a fight goes on once it is live. */
export type FightCourse =
  /** Who moves loses. */
  | { kind: "stare" }
  /** Who does first what it asks for, once it says "Go", wins. */
  | { kind: "race"; ask: string; go: string }
  /** It calls what to hold; `uncalled` is held until it has. */
  | { kind: "call"; uncalled: string }
  /** Who is first to two points wins. */
  | { kind: "throw" };

/** What has ended a fight, said to who did it and, after their name, to everybody else. */
export interface Ending {
  by: "winner" | "loser";
  own: string;
  others: string;
}

interface GamePractice {
  /** What to do, and how it is lost. */
  rule: string;
  lost: string;
  /** Its card on home. */
  home: { line: string; image: ImageSourcePropType };
  lesson: GameLesson;
  /** The lessons have an order of their own. */
  lessonPlace: number;
}

interface GameFacts {
  label: string;
  /** A private zone can be opened with it. */
  isOffered: boolean;
  course: FightCourse;
  /** By the reason that the server gives for a result. */
  endings: Readonly<Record<string, Ending>>;
  /** Null where nobody can practise it alone. */
  practice: GamePractice | null;
}

/**
 * All that the app says of each game of private zones, by the name that the server gives it and in the
 * order in which they are offered. How the camera judges it stands in detect/face-rules.ts where it is
 * played with the face, else beside hand-moves.ts or body-moves.ts of the fights.
 */
const TABLE = {
  blink: {
    label: "Blink Me",
    isOffered: true,
    course: { kind: "stare" },
    endings: { blink: { by: "loser", own: "You blinked.", others: "blinked." } },
    practice: {
      rule: "Hold your eyes open. The first blink loses.",
      lost: "You blinked.",
      home: { line: "First blink loses", image: blinkCard },
      lesson: {
        bannerTitle: "How Blink Me works",
        action: "Enter Blink Me",
        title: "Hold your eyes open",
        body: "Keep staring. Whoever blinks first loses.",
        poster: blink,
      },
      lessonPlace: 1,
    },
  },
  laugh: {
    label: "Make Me Smile",
    isOffered: true,
    course: { kind: "stare" },
    endings: { laugh: { by: "loser", own: "You laughed.", others: "laughed." } },
    practice: {
      rule: "Hold a straight face. A real smile loses.",
      lost: "You smiled.",
      home: { line: "A real smile loses", image: laughCard },
      lesson: {
        bannerTitle: "How Make Me Smile works",
        action: "Enter Make Me Smile",
        title: "Hold a straight face",
        body: "Don't let them get you. A real smile loses.",
        poster: laugh,
      },
      lessonPlace: 3,
    },
  },
  look: {
    label: "Turn Me Off",
    isOffered: true,
    course: { kind: "stare" },
    endings: { look: { by: "loser", own: "You looked away.", others: "looked away." } },
    practice: {
      rule: "Look at the camera. A turn of the head loses.",
      lost: "You looked away.",
      home: { line: "A turn of the head loses", image: lookCard },
      lesson: {
        bannerTitle: "How Turn Me Off works",
        action: "Enter Turn Me Off",
        title: "Look at the camera",
        body: "Keep your head still. Turn it and you lose.",
        poster: look,
      },
      lessonPlace: 2,
    },
  },
  lean: {
    label: "Don't lean",
    isOffered: false,
    course: { kind: "stare" },
    endings: { lean: { by: "loser", own: "You leaned.", others: "leaned." } },
    practice: null,
  },
  wide: {
    label: "Open wide",
    isOffered: false,
    course: { kind: "race", ask: "Open wide", go: "First wide open wins." },
    endings: { wide: { by: "winner", own: "You opened wide.", others: "opened wide." } },
    practice: null,
  },
  draw: {
    label: "Draw",
    isOffered: false,
    course: { kind: "race", ask: "", go: "First open palm wins." },
    endings: { palm: { by: "winner", own: "You drew first.", others: "drew first." } },
    practice: null,
  },
  hands: {
    label: "Hands up",
    isOffered: false,
    course: { kind: "race", ask: "Hands up", go: "First hands up wins." },
    endings: { up: { by: "winner", own: "You put your hands up.", others: "put their hands up." } },
    practice: null,
  },
  call: {
    label: "Call",
    isOffered: false,
    course: { kind: "call", uncalled: "the shape" },
    endings: { call: { by: "winner", own: "You held the shape.", others: "held the shape." } },
    practice: null,
  },
  statue: {
    label: "Statue",
    isOffered: false,
    course: { kind: "call", uncalled: "the pose" },
    endings: {
      statue: { by: "loser", own: "You left the pose.", others: "left the pose." },
      miss: { by: "loser", own: "You missed the pose.", others: "missed the pose." },
    },
    practice: null,
  },
  rps: {
    label: "Rock paper scissors",
    isOffered: false,
    course: { kind: "throw" },
    endings: {},
    practice: null,
  },
} satisfies Record<string, GameFacts>;

/** What the fights of a private zone are played as. */
export type ZoneGame = keyof typeof TABLE;

/** What can be practised alone, too. */
export type PractisedGame = {
  [Game in ZoneGame]: (typeof TABLE)[Game] extends { practice: GamePractice } ? Game : never;
}[ZoneGame];

export const ZONE_GAMES: Readonly<
  Record<ZoneGame, GameFacts> & Record<PractisedGame, { practice: GamePractice }>
> = TABLE;
