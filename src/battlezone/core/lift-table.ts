import type { ImageSourcePropType } from "react-native";
import jackCard from "../../assets/games/cards/jack.jpg";
import kneesCard from "../../assets/games/cards/knees.jpg";
import squatCard from "../../assets/games/cards/squat.jpg";
import jack from "../../assets/games/jack.jpg";
import knees from "../../assets/games/knees.jpg";
import squat from "../../assets/games/squat.jpg";

/** What is explained before a game begins. */
export interface GameLesson {
  bannerTitle: string;
  action: string;
  title: string;
  body: string;
  /** Null for the thumbnail of its clip. */
  poster: ImageSourcePropType | null;
}

interface LiftFacts {
  label: string;
  /** Several of them, in a sentence. */
  word: string;
  one: string;
  /** Fighters can challenge each other to it. */
  isChallenge: boolean;
  /** A "past" one isn't offered any more; what was done of it still shows. */
  practice: "offered" | "past" | "never";
  /** Its card on home, which has an id and an order of its own; null where home doesn't show it. */
  home: { id: string; place: number; line: string; image: ImageSourcePropType } | null;
  /** How many a fighter has done of it: where the server tells that, and its short name. */
  total: { field: "squats" | "jacks" | "high_knees"; label: string } | null;
  lesson: GameLesson;
}

/** Keeps the names in the type, so that detection must have rules for each of them. */
const tableOf = <Name extends string>(table: Readonly<Record<Name, LiftFacts>>) => table;

/**
 * All that the app says of each lift, by the name that the server gives it and in the order in which
 * they are offered. How the camera counts it stands in detect/lift-rules.ts.
 */
export const LIFTS = tableOf({
  squat: {
    label: "Squats",
    word: "squats",
    one: "squat",
    isChallenge: true,
    practice: "offered",
    home: { id: "squat", place: 1, line: "Bend and count", image: squatCard },
    total: { field: "squats", label: "Squats" },
    lesson: {
      bannerTitle: "How a squat counts",
      action: "Enter squat practice",
      title: "Turn sideways",
      body: "Bend and stand with both feet on the ground. A rep counts on the way down.",
      poster: squat,
    },
  },
  jack: {
    label: "Jumping jacks",
    word: "jumping jacks",
    one: "jumping jack",
    isChallenge: true,
    practice: "offered",
    home: { id: "jack", place: 3, line: "Jump and count", image: jackCard },
    total: { field: "jacks", label: "Jacks" },
    lesson: {
      bannerTitle: "How a jumping jack counts",
      action: "Enter jumping jacks",
      title: "Face the camera",
      body: "Jump your feet apart with your hands up, then back together.",
      poster: jack,
    },
  },
  high_knees: {
    label: "High knees",
    word: "high knees",
    one: "high knee",
    isChallenge: true,
    practice: "offered",
    home: { id: "knees", place: 2, line: "Drive the knees", image: kneesCard },
    total: { field: "high_knees", label: "High knees" },
    lesson: {
      bannerTitle: "How a high knee counts",
      action: "Enter high knees",
      title: "Face the camera",
      body: "Lift one knee above the hip, then lower it.",
      poster: knees,
    },
  },
  lunge: {
    label: "Lunges",
    word: "lunges",
    one: "lunge",
    isChallenge: false,
    practice: "past",
    home: null,
    total: null,
    lesson: {
      bannerTitle: "How a lunge counts",
      action: "Enter lunges",
      title: "Turn sideways",
      body: "Step one foot forward and bend the front knee. A rep counts on the way down.",
      poster: null,
    },
  },
  push_ups: {
    label: "Push ups",
    word: "push ups",
    one: "push up",
    isChallenge: false,
    practice: "never",
    home: null,
    total: null,
    lesson: {
      bannerTitle: "How a push up counts",
      action: "Enter push ups",
      title: "Turn sideways",
      body: "Lower your chest, then press back up.",
      poster: null,
    },
  },
  sit_up: {
    label: "Sit ups",
    word: "sit ups",
    one: "sit up",
    isChallenge: false,
    practice: "never",
    home: null,
    total: null,
    lesson: {
      bannerTitle: "How a sit up counts",
      action: "Enter sit ups",
      title: "Turn sideways",
      body: "Lie back, curl up, lie back. A rep counts when you lie down.",
      poster: null,
    },
  },
  pull_ups: {
    label: "Pull ups",
    word: "pull ups",
    one: "pull up",
    isChallenge: false,
    practice: "never",
    home: null,
    total: null,
    lesson: {
      bannerTitle: "How a pull up counts",
      action: "Enter pull ups",
      title: "Hang straight",
      body: "Hang with straight arms, pull up, then hang again.",
      poster: null,
    },
  },
});

/** What a fight can be fought with. */
export type Lift = keyof typeof LIFTS;
