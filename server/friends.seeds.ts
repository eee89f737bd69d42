/*
 * Holds the friendships and open requests that a world starts with, and one request that arrives
 * later. The friendship store turns the ages into dates counted back from the world's start.
 */
import { ASHA, ZOYA } from "./accounts.seeds";
import { DAY, HOUR, MINUTE } from "./clock";

interface SeededFriendship {
  from: string;
  to: string;
  note?: string;
  /**
   * At least as large as accepted, or the yes would come before the question: Zoya was asked three
   * days ago and accepted 25 minutes ago.
   */
  asked: number;
  /** How long ago it was accepted; without it the request is still open. */
  accepted?: number;
}

/**
 * Each pair stands here once, in one direction, since lookups return a single friendship for two
 * people.
 */
export const FRIENDSHIPS: SeededFriendship[] = [
  { from: ASHA, to: "diya", asked: 210 * DAY, accepted: 210 * DAY },
  { from: "kabir", to: ASHA, asked: 90 * DAY, accepted: 89 * DAY },
  { from: ASHA, to: ZOYA, asked: 3 * DAY, accepted: 25 * MINUTE },
  {
    from: "meher",
    to: ASHA,
    note: "We shared a table at the zine fair. You drew my teapot!",
    asked: 40 * MINUTE,
  },
  { from: "yuki", to: ASHA, asked: 2 * DAY },
  { from: ASHA, to: "tomas", note: "Your lowercase g made my week.", asked: 5 * HOUR },

  { from: ZOYA, to: "noor", asked: 120 * DAY, accepted: 119 * DAY },
  { from: "sofia", to: ZOYA, asked: 60 * DAY, accepted: 60 * DAY },
  { from: "omar", to: ZOYA, note: "Do you teach? My class needs a voice.", asked: 3 * HOUR },
];

/** Asks while the app is in use. */
export const NEXT_REQUEST = {
  after: 6 * MINUTE,
  from: "ishita",
  to: ASHA,
  note: "Kabir says you draw stars without a ruler. Come and see some.",
};
