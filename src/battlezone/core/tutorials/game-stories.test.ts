/*
 * Checks that the order of games and their stories agree, where posters come from, and which names
 * have no story.
 */
import { GAME_STORY_ORDER, gameStory } from "./game-stories";

test("every game in the order has its story, which leads back to the game", () => {
  // Only the start and the run from blink to laugh are fixed; other games may stand between.
  expect(GAME_STORY_ORDER.join(" ")).toMatch(/^squat high_knees jack .* blink look laugh/);
  expect(GAME_STORY_ORDER.map((game) => gameStory(game)?.action.target)).toEqual(GAME_STORY_ORDER);
});

test("a game without a picture of its own shows the clip's thumbnail", () => {
  const posterOf = (game: string) => gameStory(game)?.slides[0]?.media;
  expect(posterOf("lunge")).toMatchObject({
    poster: { uri: expect.stringMatching(/\/vi\/[\w-]{11}\/hqdefault\.jpg$/) },
  });
  expect(posterOf("squat")).not.toMatchObject({ poster: { uri: expect.stringMatching("/vi/") } });
});

// "constructor" is inherited by plain objects, so a bare lookup by key would find something.
// "Squat" shows that case counts.
test.each(["", "plank", "Squat", "constructor"])("%j has no story", (game) => {
  expect(gameStory(game)).toBeNull();
});
