/*
 * Builds one practice story for each lift and face game when the module loads, and finds them
 * again by game id. The lessons come from two tables, are put in order and go through
 * `practiceStory`; the order of the finished record's keys then serves as the order of the
 * stories.
 */
import { TUTORIAL_PLACEHOLDER_VIDEO } from "../../../ui/tutorials/placeholder-clip";
import type { Story } from "../../../ui/tutorials/story";
import { youtubePoster } from "../../../words/youtube-link";
import { type GameLesson, LIFTS } from "../lift-table";
import { LIFTS_BY_PLACE } from "../lifts";
import { ZONE_GAMES } from "../zone-game-table";
import { PRACTISED_GAMES } from "../zone-games";

/**
 * The lessons' own order differs from the table's: blink, laugh, look becomes blink, look, laugh.
 */
const FACE_LESSONS = PRACTISED_GAMES.map((game) => ({ game, ...ZONE_GAMES[game].practice })).sort(
  (a, b) => a.lessonPlace - b.lessonPlace,
);

/** The stories by game, lifts before face games. Each explains one move, with the words at the foot. */
export const GAME_STORIES: Record<string, Story> = Object.fromEntries(
  [
    ...LIFTS_BY_PLACE.map((lift) => [lift, LIFTS[lift].lesson] as const),
    ...FACE_LESSONS.map(({ game, lesson }) => [game, lesson] as const),
  ].map(([game, lesson]) => [game, practiceStory(game, lesson)]),
);

export const GAME_STORY_ORDER = Object.keys(GAME_STORIES);

export const squatPracticeStory = GAME_STORIES.squat;

export function gameStory(gameId: string): Story | null {
  // An inherited name such as "constructor" gives null here, where a plain lookup would give a
  // function.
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
  // The id swaps underscores for hyphens; `target` keeps the game's name as it is.
  return {
    id: `practice-${game.replaceAll("_", "-")}`,
    bannerTitle,
    action: { label: action, target: game },
    slides: [{ id: "move", media, title, body, placement: "bottom" }],
  };
}
