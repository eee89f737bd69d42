/** Who has challenged whom, and the pulse that each puts in. */
export interface Offer {
  id: string;
  sender: string;
  recipient: string;
  stake: number;
  at: number;
}

export interface Fighter {
  id: string;
  /** Plays by a script of their own. */
  isScripted: boolean;
  isReady: boolean;
  points: number;
  /** Their throw of this round; null while it is out. */
  throw: string | null;
  /** Since when their face is out of the picture; null while it is in. */
  outSince: number | null;
  /** In the pose that was called. */
  isPosed: boolean;
}

/** What a fighter's camera has shown. */
export interface Move {
  blink: boolean;
  inFrame: boolean;
  /** "" for none. */
  shape: string;
}

export interface Verdict {
  at: number;
  /** Null when nobody has won, and all stakes go back. */
  winner: string | null;
  reason: string;
}

/** Times are null until they are known. */
export interface Match extends Offer {
  game: string;
  phase: "queued" | "countdown" | "ready" | "live";
  fighters: [Fighter, Fighter];
  countdownEndsAt: number | null;
  readyEndsAt: number | null;
  liveAt: number | null;
  /** When moves begin to count. */
  goAt: number | null;
  /** Shown from `goAt` on. */
  calledShape: string;
  /** Until when the called pose must be taken. */
  poseBy: number | null;
  revealAt: number | null;
  closesAt: number | null;
  /** What the scripted fighters will do, the next first. */
  script: { at: number; by: string; move: Move }[];
  /** Who has backed whom with pulse. */
  backers: Map<string, { on: string; pulse: number }>;
  verdict: Verdict | null;
}

export function newMatch(
  offer: Offer,
  game: string,
  now: number,
  isScripted: (id: string) => boolean,
): Match {
  const fighter = (id: string): Fighter => ({
    id,
    isScripted: isScripted(id),
    isReady: false,
    points: 0,
    throw: null,
    outSince: null,
    isPosed: false,
  });
  return {
    ...offer,
    at: now,
    game,
    phase: "queued",
    fighters: [fighter(offer.sender), fighter(offer.recipient)],
    countdownEndsAt: null,
    readyEndsAt: null,
    liveAt: null,
    goAt: null,
    calledShape: "",
    poseBy: null,
    revealAt: null,
    closesAt: null,
    script: [],
    backers: new Map(),
    verdict: null,
  };
}

export const isInMatch = ({ fighters }: Match, userId: string): boolean =>
  fighters.some(({ id }) => id === userId);
