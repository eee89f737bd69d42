import { type PractisedGame, ZONE_GAMES } from "../../../core/zone-game-table";
import { FACE_RULES, type FaceSignal } from "../../../detect/detection";

/** How long somebody keeps their face. All times are in milliseconds. */
export interface FaceHold {
  /** Until the clock last stood still. */
  held: number;
  /** Since when it has been running again; null while it stands still. */
  since: number | null;
  /** How it was lost; "" until then. */
  loss: string;
  /** The longest so far. */
  best: number;
  /** The longest before this one. */
  toBeat: number;
}

export const freshHold = (best: number): FaceHold => ({
  held: 0,
  since: null,
  loss: "",
  best,
  toBeat: best,
});

export const holdLength = ({ held, since }: FaceHold, now: number): number =>
  held + (since === null ? 0 : now - since);

/** The clock stands still until the face is seen again. */
export const restHold = (hold: FaceHold, now: number): FaceHold =>
  hold.since === null ? hold : { ...hold, held: holdLength(hold, now), since: null };

/** Takes one reading of the face in. It begins the hold, and only a loss ends it. */
export function seeFace(
  hold: FaceHold,
  kind: PractisedGame,
  face: FaceSignal,
  now: number,
): FaceHold {
  if (hold.loss) return hold;
  if (face[FACE_RULES[kind].sign]) {
    const ended = restHold(hold, now);
    return {
      ...ended,
      loss: ZONE_GAMES[kind].practice.lost,
      best: Math.max(ended.best, ended.held),
    };
  }
  return face.inFrame && hold.since === null ? { ...hold, since: now } : hold;
}

/** How a hold of this length compares with the longest before it. */
export function holdRank({ loss, toBeat }: FaceHold, length: number): "best" | "past" | "newBest" {
  if (toBeat === 0 || length <= toBeat) return "best";
  return loss ? "newBest" : "past";
}
