/**
 * What the app asks of Vazuva Vive. Each request has a number of its own: one that has been seen is
 * followed already, and 0 is none.
 */
export interface ZoneRequests {
  profileToken: number;
  fightToken: number;
  /** "" asks for the list of fights. */
  fightZoneId: string;
  fighterToken: number;
  fighterUserId: string;
  practiceToken: number;
  practiceGame: string;
}

export const NOTHING_ASKED: ZoneRequests = {
  profileToken: 0,
  fightToken: 0,
  fightZoneId: "",
  fighterToken: 0,
  fighterUserId: "",
  practiceToken: 0,
  practiceGame: "",
};
