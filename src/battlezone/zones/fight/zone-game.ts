const GAMES = [
  "blink",
  "laugh",
  "look",
  "lean",
  "wide",
  "draw",
  "call",
  "hands",
  "statue",
  "rps",
] as const;

export type ZoneGame = (typeof GAMES)[number];

/** What the fights of a zone are played as: blink, where the app doesn't know its game. */
export const zoneGame = (fightType: string): ZoneGame =>
  GAMES.find((game) => game === fightType) ?? "blink";
