import type { Line } from "../live-chat";
import type { Match, Offer } from "./match";

export interface ZonePerson {
  id: string;
  isHost: boolean;
  isSpeaker: boolean;
  /** When their phone last asked for anything; null for who acts by themselves. */
  heardAt: number | null;
  joinedAt: number;
  /** Those who act by themselves have asked them for a fight. */
  wasAsked: boolean;
}

/** What the recording of a zone tells of its people. */
export interface Presence {
  at: number;
  kind: "join" | "leave" | "role";
  person: ZonePerson;
}

export interface Settled {
  match: Match;
  payouts: Map<string, number>;
}

export interface Zone {
  id: string;
  /** The room that it is in. */
  room: string;
  name: string;
  fightType: string;
  /** Who opened it. */
  by: string;
  createdAt: number;
  people: ZonePerson[];
  /** Since when nobody is inside. */
  emptySince: number | null;
  endedAt: number | null;
  /** Whose place is kept for a moment, since their app has only gone to the background. */
  away: { until: number; person: ZonePerson }[];
  chat: Line[];
  presence: Presence[];
  offers: Offer[];
  queue: Match[];
  current: Match | null;
  /** Of all fights so far, the latest last. */
  settled: Settled[];
}

export type NewZone = Pick<Zone, "id" | "room" | "name" | "fightType" | "by" | "createdAt">;

export function newZone(fields: NewZone): Zone {
  return {
    ...fields,
    people: [],
    emptySince: fields.createdAt,
    endedAt: null,
    away: [],
    chat: [],
    presence: [],
    offers: [],
    queue: [],
    current: null,
    settled: [],
  };
}

export const personIn = (zone: Zone, userId: string): ZonePerson | undefined =>
  zone.people.find(({ id }) => id === userId);

/** The room's name on the live video server. */
export const liveRoomOf = ({ id }: Zone): string => `zone ${id}`;
