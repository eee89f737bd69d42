import type { ShareLanding } from "../services/finds/share-landing";

/** A share's card, named by its token for as long as it lives. */
export interface LandedShare {
  token: string;
  find: ShareLanding;
  /** "" while nothing went wrong. */
  error: string;
}

/** Requests that wait until the user is in: one of each kind, the last one. */
export interface ParkedIntents {
  landing: LandedShare | null;
  inviteToken: string;
  zoneProfile: boolean;
  /** "" is the list of fights. */
  fightId: string | null;
  roomId: string;
  friends: { tab: "friends" | "requests" } | { userId: string } | null;
}

export const emptyParkedIntents = (): ParkedIntents => ({
  landing: null,
  inviteToken: "",
  zoneProfile: false,
  fightId: null,
  roomId: "",
  friends: null,
});
