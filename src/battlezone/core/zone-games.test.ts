/*
 * Checks how a game's name becomes a label and a playable game: unknown names, even inherited ones
 * like "constructor", are played as blink.
 */
import { zoneGame, zoneGameLabel } from "./zone-games";

test.each([
  ["look", "Turn Me Off", "look"],
  ["lean", "Don't lean", "lean"],
  ["high-knees", "high knees", "blink"],
  ["constructor", "constructor", "blink"],
  ["", "", "blink"],
])("the game %j is called %j and played as %s", (fightType, label, game) => {
  expect(zoneGameLabel(fightType)).toBe(label);
  expect(zoneGame(fightType)).toBe(game);
});
