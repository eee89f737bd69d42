import { LIFTS, type Lift } from "../../core/lift-records";
import { ALL_LIFTS } from "../../core/lifts";

interface FaceGame {
  title: string;
  rule: string;
}

export const FACE_GAMES = {
  blink: { title: "Blink Me", rule: "Hold your eyes open. The first blink loses." },
  laugh: { title: "Make Me Smile", rule: "Hold a straight face. A real smile loses." },
  look: { title: "Turn Me Off", rule: "Look at the camera. A turn of the head loses." },
} satisfies Record<string, FaceGame>;

export type FaceKind = keyof typeof FACE_GAMES;
const FACE_KINDS = Object.keys(FACE_GAMES) as FaceKind[];

export const isFaceKind = (kind: string): kind is FaceKind => Object.hasOwn(FACE_GAMES, kind);

export type PracticeKind = Lift | FaceKind;

/** What the picker offers, and what adds up. */
export const PRACTICE_LIFTS = ALL_LIFTS.filter((lift) => LIFTS[lift].practice === "offered");

/** What somebody may have practised, also where that isn't offered any more. */
export const PRACTICE_KINDS: readonly PracticeKind[] = [
  ...ALL_LIFTS.filter((lift) => LIFTS[lift].practice !== "never"),
  ...FACE_KINDS,
];

export const canPractise = (kind: PracticeKind): boolean =>
  isFaceKind(kind) || PRACTICE_LIFTS.includes(kind);

/** What a game of home's rail opens; null for one that nobody can practise. */
export const practiceKindForGame = (game: string): PracticeKind | null =>
  isFaceKind(game) ? game : (PRACTICE_LIFTS.find((lift) => LIFTS[lift].home?.id === game) ?? null);
