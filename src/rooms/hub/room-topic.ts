/** What a room may be about, by words in any letter case, also within longer ones. The first wins. */
const ROOM_TOPICS = [
  { words: /cook|recipe|food|kitchen|chili|bowl|pasta/i, mark: "🍝" },
  { words: /cafe|coffee|place|table|sunday/i, mark: "✨" },
  { words: /lo-?fi|vinyl|audio|music|night|beat/i, mark: "⚡" },
  { words: /travel|tokyo|trip|ramen/i, mark: "📍" },
];

/** The mark of a room, from all that is known of it. */
export function roomTopicChrome(text: string): string {
  return ROOM_TOPICS.find(({ words }) => words.test(text))?.mark ?? "✦";
}
