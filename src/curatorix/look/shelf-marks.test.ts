import { filterEmoji, shelfChrome } from "./shelf-marks";

test.each([
  ["Places", "📍", "☕"],
  ["Recipes", "✨", "🍝"],
  ["Watch later", "🔥", "🎬"],
  ["Videos", "🔥", "✦"],
  ["Read", "🌿", "📖"],
  ["Products", "⚡", "⚡"],
  ["How-to", "🛠️", "✦"],
  ["Other", "✦", "✦"],
  ["", "✦", "✦"],
  ["How to read", "🌿", "📖"],
  ["Read about cooking", "✨", "📖"],
  ["  COOKING ", "✨", "✦"],
])("the shelf %j has %s on its card and %s on its filter", (shelf, onCard, onFilter) => {
  expect([shelfChrome(shelf).mark, filterEmoji(shelf)]).toEqual([onCard, onFilter]);
});
