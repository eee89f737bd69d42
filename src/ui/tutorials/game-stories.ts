import type { ImageSourcePropType } from "react-native";
import blink from "../../assets/games/blink.jpg";
import jack from "../../assets/games/jack.jpg";
import knees from "../../assets/games/knees.jpg";
import laugh from "../../assets/games/laugh.jpg";
import look from "../../assets/games/look.jpg";
import squat from "../../assets/games/squat.jpg";
import { buildSettings } from "../../platform/app-life/build-settings";
import type { Story } from "./story";
import { youtubePoster } from "./youtube-link";

/** The clip of every story that has none of its own. */
export const TUTORIAL_PLACEHOLDER_VIDEO = buildSettings.tutorialClipUrl;

interface GameLesson {
  id: string;
  bannerTitle: string;
  action: string;
  title: string;
  body: string;
  poster?: ImageSourcePropType;
}

/** What each game's story says, in the order in which the games show: body games, then face games. */
const LESSONS: Record<string, GameLesson> = {
  squat: {
    id: "practice-squat",
    bannerTitle: "How a squat counts",
    action: "Enter squat practice",
    title: "Turn sideways",
    body: "Bend and stand with both feet on the ground. A rep counts on the way down.",
    poster: squat,
  },
  high_knees: {
    id: "practice-high-knees",
    bannerTitle: "How a high knee counts",
    action: "Enter high knees",
    title: "Face the camera",
    body: "Lift one knee above the hip, then lower it.",
    poster: knees,
  },
  jack: {
    id: "practice-jack",
    bannerTitle: "How a jumping jack counts",
    action: "Enter jumping jacks",
    title: "Face the camera",
    body: "Jump your feet apart with your hands up, then back together.",
    poster: jack,
  },
  lunge: {
    id: "practice-lunge",
    bannerTitle: "How a lunge counts",
    action: "Enter lunges",
    title: "Turn sideways",
    body: "Step one foot forward and bend the front knee. A rep counts on the way down.",
  },
  push_ups: {
    id: "practice-push-ups",
    bannerTitle: "How a push up counts",
    action: "Enter push ups",
    title: "Turn sideways",
    body: "Lower your chest, then press back up.",
  },
  sit_up: {
    id: "practice-sit-up",
    bannerTitle: "How a sit up counts",
    action: "Enter sit ups",
    title: "Turn sideways",
    body: "Lie back, curl up, lie back. A rep counts when you lie down.",
  },
  pull_ups: {
    id: "practice-pull-ups",
    bannerTitle: "How a pull up counts",
    action: "Enter pull ups",
    title: "Hang straight",
    body: "Hang with straight arms, pull up, then hang again.",
  },
  blink: {
    id: "practice-blink",
    bannerTitle: "How Blink Me works",
    action: "Enter Blink Me",
    title: "Hold your eyes open",
    body: "Keep staring. Whoever blinks first loses.",
    poster: blink,
  },
  look: {
    id: "practice-look",
    bannerTitle: "How Turn Me Off works",
    action: "Enter Turn Me Off",
    title: "Look at the camera",
    body: "Keep your head still. Turn it and you lose.",
    poster: look,
  },
  laugh: {
    id: "practice-laugh",
    bannerTitle: "How Make Me Smile works",
    action: "Enter Make Me Smile",
    title: "Hold a straight face",
    body: "Don't let them get you. A real smile loses.",
    poster: laugh,
  },
};

/** The stories by game. Each explains one move, with the words at the foot. */
export const GAME_STORIES: Record<string, Story> = Object.fromEntries(
  Object.entries(LESSONS).map(([game, lesson]) => [game, practiceStory(game, lesson)]),
);

export const GAME_STORY_ORDER = Object.keys(GAME_STORIES);

export const squatPracticeStory = GAME_STORIES.squat;

export function gameStory(gameId: string): Story | null {
  return Object.hasOwn(GAME_STORIES, gameId) ? GAME_STORIES[gameId] : null;
}

function practiceStory(game: string, lesson: GameLesson): Story {
  const thumbnail = youtubePoster(TUTORIAL_PLACEHOLDER_VIDEO);
  const media = {
    type: "video" as const,
    source: { uri: TUTORIAL_PLACEHOLDER_VIDEO },
    poster: lesson.poster ?? (thumbnail ? { uri: thumbnail } : undefined),
  };
  const { id, bannerTitle, title, body } = lesson;
  return {
    id,
    bannerTitle,
    action: { label: lesson.action, target: game },
    slides: [{ id: "move", media, title, body, placement: "bottom" }],
  };
}
