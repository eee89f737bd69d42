import { roomTopicChrome } from "./room-topic";

test.each([
  ["Pasta and travel", "🍝"],
  ["A Sunday ramen outing", "✨"],
  ["The nightlife spot", "⚡"],
  ["LO-FI hours", "⚡"],
  ["Ramen", "📍"],
  ["", "✦"],
])("a room about %j has the mark %s", (text, mark) => {
  expect(roomTopicChrome(text)).toBe(mark);
});
