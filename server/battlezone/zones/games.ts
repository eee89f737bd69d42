interface ZoneGame {
  /** What decides it: "" for a blink; null where a shape is called or thrown. */
  sign: string | null;
  /** Who shows the sign first wins, once it says "Go"; without that they lose. */
  hasGo: boolean;
  /** The shapes that it may call at "Go". */
  calls: string[];
  /** A face that stays out of the picture loses. */
  watchesFace: boolean;
  /** It can be practised alone. */
  isPractised: boolean;
}

const PLAIN = { hasGo: false, calls: [], watchesFace: false, isPractised: false };
const STARE = { ...PLAIN, watchesFace: true, isPractised: true };

/** What is played in private zones. */
export const GAMES: Record<string, ZoneGame> = {
  blink: { ...STARE, sign: "" },
  laugh: { ...STARE, sign: "laugh" },
  look: { ...STARE, sign: "away" },
  lean: { ...PLAIN, sign: "lean" },
  wide: { ...PLAIN, sign: "wide", hasGo: true, watchesFace: true },
  draw: { ...PLAIN, sign: "palm", hasGo: true },
  hands: { ...PLAIN, sign: "up", hasGo: true },
  call: { ...PLAIN, sign: null, hasGo: true, calls: ["rock", "paper"] },
  statue: { ...PLAIN, sign: null, hasGo: true, calls: ["rock", "paper", "up"] },
  rps: { ...PLAIN, sign: null },
};
