import { type PractisedGame, ZONE_GAMES, type ZoneGame } from "./zone-game-table";

export const ALL_ZONE_GAMES = Object.keys(ZONE_GAMES) as ZoneGame[];

/** Whether the app knows what the server calls a game. */
const isZoneGame = (fightType: string): fightType is ZoneGame =>
  Object.hasOwn(ZONE_GAMES, fightType);

export const isPractisedGame = (kind: string): kind is PractisedGame =>
  isZoneGame(kind) && ZONE_GAMES[kind].practice !== null;

/** Those that a private zone can be opened with. */
export const OFFERED_GAMES = ALL_ZONE_GAMES.filter((game) => ZONE_GAMES[game].isOffered);

export const PRACTISED_GAMES = ALL_ZONE_GAMES.filter(isPractisedGame);

/** What a zone plays whose game is missing, or new to the app. */
export const USUAL_GAME: ZoneGame = "blink";

export const zoneGame = (fightType: string): ZoneGame =>
  isZoneGame(fightType) ? fightType : USUAL_GAME;

/** What a zone's game is called; one that is new to the app goes by its own name. */
export const zoneGameLabel = (fightType: string): string =>
  isZoneGame(fightType) ? ZONE_GAMES[fightType].label : fightType.replaceAll("-", " ");
