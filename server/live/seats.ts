import type { SignalResponse } from "@livekit/protocol";
import type { Line } from "../controls.types";
import { stateOf, type World } from "../world";
import type { SentTrack } from "./sent-track";

/** Whoever is in a live room right now. */
export interface LiveGuest {
  /** The others know them by it, besides their identity. */
  sid: string;
  /** The drawn one that shows somebody who acts by themselves; null for a user. */
  film: number | null;
  tracks: () => SentTrack[];
  say: (message: SignalResponse["message"]) => void;
  /** Hands on what another guest sends. */
  take: (sender: string, track: SentTrack) => void;
  drop: (track: SentTrack) => void;
  /** Acts on a right that the seat was given or has lost; who comes back by themselves needs the new token. */
  permissionChanged: (token: string) => void;
  /** Mutes their microphone without asking them. */
  mute: () => void;
  hear: (frame: Uint8Array) => Promise<void>;
  leave: () => void;
  /** Makes room for the same person, who has come in by another line. */
  giveWay: () => void;
}

/** Somebody's place in a live room, from their first token on. */
export interface Seat {
  room: string;
  identity: string;
  canPublish: boolean;
  guest: LiveGuest | null;
}

export const liveVideoOf = stateOf(() => ({
  /** The live video server is out of reach. */
  isAway: false,
  lines: new Set<Line>(),
  seats: new Map<string, Seat>(),
  /** Whose token it is, and the right that is written in it. */
  tokens: new Map<string, Pick<Seat, "canPublish"> & { seat: Seat }>(),
}));

/** Brings somebody into their seat, with the right that they have just now: later ones need a new token. */
export function tokenFor(world: World, seat: Seat): string {
  const token = crypto.randomUUID();
  liveVideoOf(world).tokens.set(token, { seat, canPublish: seat.canPublish });
  return token;
}

/** Lets somebody be seen and heard in a live room, or no longer, also while they are in it. */
export function setPublishRight(
  world: World,
  room: string,
  identity: string,
  canPublish: boolean,
): Seat {
  const { seats } = liveVideoOf(world);
  const key = JSON.stringify([room, identity]);
  const seat = seats.get(key) ?? { room, identity, canPublish, guest: null };
  seats.set(key, seat);
  if (seat.canPublish !== canPublish) {
    seat.canPublish = canPublish;
    seat.guest?.permissionChanged(tokenFor(world, seat));
  }
  return seat;
}

/** Mutes somebody, as a live video server can do by itself. They may speak again. */
export function muteIn(world: World, room: string, identity: string): void {
  for (const seat of guestsIn(world, room)) if (seat.identity === identity) seat.guest?.mute();
}

export const guestsIn = (world: World, room: string): Seat[] =>
  [...liveVideoOf(world).seats.values()].filter((seat) => seat.room === room && seat.guest);

/** Whether a user is among them. */
export const isSeen = (guests: Seat[]): boolean => guests.some(({ guest }) => guest?.film === null);
