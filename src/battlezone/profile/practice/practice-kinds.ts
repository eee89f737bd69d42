import { LIFTS, type Lift } from "../../core/lift-table";
import { ALL_LIFTS } from "../../core/lifts";
import type { PractisedGame } from "../../core/zone-game-table";
import { isPractisedGame, PRACTISED_GAMES } from "../../core/zone-games";

export type PracticeKind = Lift | PractisedGame;

/** What the picker offers, and what adds up. */
export const PRACTICE_LIFTS = ALL_LIFTS.filter((lift) => LIFTS[lift].practice === "offered");

/** What somebody may have practised, also where that isn't offered any more. */
export const PRACTICE_KINDS: readonly PracticeKind[] = [
  ...ALL_LIFTS.filter((lift) => LIFTS[lift].practice !== "never"),
  ...PRACTISED_GAMES,
];

export const canPractise = (kind: PracticeKind): boolean =>
  isPractisedGame(kind) || PRACTICE_LIFTS.includes(kind);

/** What a game of home's rail opens; null for one that nobody can practise. */
export const practiceKindForGame = (game: string): PracticeKind | null =>
  isPractisedGame(game)
    ? game
    : (PRACTICE_LIFTS.find((lift) => LIFTS[lift].home?.id === game) ?? null);
