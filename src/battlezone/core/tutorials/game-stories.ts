import blink from "../../../assets/games/blink.jpg";
import laugh from "../../../assets/games/laugh.jpg";
import look from "../../../assets/games/look.jpg";
import { TUTORIAL_PLACEHOLDER_VIDEO } from "../../../ui/tutorials/placeholder-clip";
import type { Story } from "../../../ui/tutorials/story";
import { youtubePoster } from "../../../ui/tutorials/youtube-link";
import { type GameLesson, LIFTS } from "../lift-records";
import { LIFTS_BY_PLACE } from "../lifts";

const FACE_LESSONS: Record<string, GameLesson> = {
  blink: {
    bannerTitle: "How Blink Me works",
    action: "Enter Blink Me",
    title: "Hold your eyes open",
    body: "Keep staring. Whoever blinks first loses.",
    poster: blink,
  },
  look: {
    bannerTitle: "How Turn Me Off works",
    action: "Enter Turn Me Off",
    title: "Look at the camera",
    body: "Keep your head still. Turn it and you lose.",
    poster: look,
  },
  laugh: {
    bannerTitle: "How Make Me Smile works",
    action: "Enter Make Me Smile",
    title: "Hold a straight face",
    body: "Don't let them get you. A real smile loses.",
    poster: laugh,
  },
};

/** The stories by game, lifts before face games. Each explains one move, with the words at the foot. */
export const GAME_STORIES: Record<string, Story> = Object.fromEntries(
  [
    ...LIFTS_BY_PLACE.map((lift) => [lift, LIFTS[lift].lesson] as const),
    ...Object.entries(FACE_LESSONS),
  ].map(([game, lesson]) => [game, practiceStory(game, lesson)]),
);

export const GAME_STORY_ORDER = Object.keys(GAME_STORIES);

export const squatPracticeStory = GAME_STORIES.squat;

export function gameStory(gameId: string): Story | null {
  return Object.hasOwn(GAME_STORIES, gameId) ? GAME_STORIES[gameId] : null;
}

function practiceStory(game: string, lesson: GameLesson): Story {
  const { bannerTitle, action, title, body, poster } = lesson;
  const thumbnail = youtubePoster(TUTORIAL_PLACEHOLDER_VIDEO);
  const media = {
    type: "video" as const,
    source: { uri: TUTORIAL_PLACEHOLDER_VIDEO },
    poster: poster ?? (thumbnail ? { uri: thumbnail } : undefined),
  };
  return {
    id: `practice-${game.replaceAll("_", "-")}`,
    bannerTitle,
    action: { label: action, target: game },
    slides: [{ id: "move", media, title, body, placement: "bottom" }],
  };
}
