import { hearServerTime } from "../../../platform/server-clock";
import { type Path, path } from "../../../services/http/path";
import {
  id,
  listOf,
  moment,
  oneOf,
  optional,
  recordReader,
  text,
  written,
} from "../../../services/http/record-reader";
import type { Session } from "../../../services/http/session";
import { askZone } from "./ask-zone";
import { amount, balance, idOrNull, set, textOr } from "./zone-readers";

/** Who has challenged whom, and the pulse that each stakes. */
const pair = {
  id,
  sender_id: written(),
  sender_name: textOr("Member"),
  recipient_id: written(),
  recipient_name: textOr("Member"),
  stake: amount,
};

const readOffer = recordReader(pair);
export type ZoneOffer = ReturnType<typeof readOffer>;

const readMatch = recordReader({
  ...pair,
  status: oneOf("queued", "countdown", "ready", "live", "dropped"),
  countdown_ends_at: moment,
  live_at: moment,
  /** When the fighters may move. */
  go_at: moment,
  /** In games that call for a shape: "rock", "paper" or "up". */
  called_shape: text,
  sender_points: amount,
  recipient_points: amount,
  /** When the throws are shown. */
  reveal_at: moment,
  /** When a move comes too late. */
  closes_at: moment,
  sender_ready: set,
  recipient_ready: set,
  you_are_in_it: set,
  you_ready: set,
  /** What others have sent on each. */
  sender_pulse: balance,
  recipient_pulse: balance,
  you_pulse: balance,
  you_pulse_on: idOrNull,
});
export type ZoneMatch = ReturnType<typeof readMatch>;

const readResult = recordReader({
  ...pair,
  winner_id: idOrNull,
  reason: text,
  you_won: set,
  you_lost: set,
  you_pulse_sent: balance,
  you_pulse_back: balance,
});
export type ZoneFightResult = ReturnType<typeof readResult>;

const readFights = recordReader({
  /** The server's clock at the answer. Without it, "no fight" would only mean that nothing was told. */
  server_now: (sent) => moment(id(sent)),
  pulse_balance: balance,
  /** The user's own open challenge. */
  outgoing: optional(readOffer),
  incoming: listOf(readOffer),
  /** Fights that wait for their turn. */
  queue: listOf(readMatch),
  current: optional(readMatch),
  /** Of the fight that was settled last. */
  result: optional(readResult),
});
/** Everything about the fights in a private zone: one and the same for as long as nothing happens. */
export type ZoneFights = Omit<ReturnType<typeof readFights>, "server_now">;

/** Each answer tells the time to the millisecond, which decides who was quicker. */
async function askFights(...call: [Session, "GET" | "POST", Path, { body: unknown }?]) {
  const [session, method, address, sent] = call;
  const askedAt = Date.now();
  const told = await askZone(session, method, address, readFights, sent);
  const { server_now, ...fights } = told;
  hearServerTime(server_now, askedAt);
  return fights;
}

const zone = (zoneId: string) => path`/api/v1/battlezone/zones/${zoneId}`;

export const loadZoneFights = (session: Session, zoneId: string) =>
  askFights(session, "GET", path`${zone(zoneId)}/fight/`);

const change = (session: Session, address: Path, body = {}) =>
  askFights(session, "POST", address, { body });

export const sendOffer = (session: Session, zoneId: string, userId: string, stake: number) =>
  change(session, path`${zone(zoneId)}/offers/`, { user_id: userId, stake });

const answer =
  (step: "withdraw" | "decline" | "accept") =>
  (session: Session, zoneId: string, offerId: string) =>
    change(session, path`${zone(zoneId)}/offers/${offerId}/${step}/`);

export const withdrawOffer = answer("withdraw");
export const declineOffer = answer("decline");
export const acceptOffer = answer("accept");

export const readyForMatch = (session: Session, zoneId: string, matchId: string) =>
  change(session, path`${zone(zoneId)}/matches/${matchId}/ready/`);

/** What a fighter's camera shows. */
export interface FrameReport {
  blink: boolean;
  in_frame: boolean;
  /** "" for no move. */
  shape: string;
}

export const reportFrame = (
  session: Session,
  zoneId: string,
  matchId: string,
  frame: FrameReport,
) => change(session, path`${zone(zoneId)}/matches/${matchId}/frame/`, frame);

/** Sends pulse on a fighter, from somebody who watches. */
export const sendPulse = (session: Session, zoneId: string, fighterId: string, pulse: number) =>
  change(session, path`${zone(zoneId)}/pulse/`, { fighter_id: fighterId, amount: pulse });
