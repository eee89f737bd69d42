import { ApiError } from "../../../services/http/api-error";
import { path } from "../../../services/http/path";
import { anyRecord, listOf, type Reader } from "../../../services/http/record-reader";
import type { Session } from "../../../services/http/session";
import type {
  ReplayCue,
  ReplayFight,
  ReplayPresence,
  ZoneReplay,
} from "../../../services/rooms/zone-replay";
import { askZone } from "./ask-zone";
import { amount, set, textOr, trimmedOr } from "./zone-readers";

const secondsOrNull = (sent: unknown) =>
  typeof sent === "number" && Number.isFinite(sent) ? sent : null;
const seconds = (sent: unknown) => secondsOrNull(sent) ?? 0;
const nameOf = trimmedOr("Someone");

/** For what would show nothing. */
const leaveOut = (): never => {
  throw new Error("Nothing to show");
};

const readCue: Reader<ReplayCue> = (sent) => {
  const { at, name, text } = anyRecord(sent);
  return { at: seconds(at), name: nameOf(name), text: trimmedOr("")(text) || leaveOut() };
};

const KINDS = ["join", "leave", "role"] as const;

const readPresence: Reader<ReplayPresence> = (sent) => {
  const { at, kind, user_id, name, is_host, is_speaker } = anyRecord(sent);
  return {
    at: seconds(at),
    kind: KINDS.find((known) => known === kind) ?? leaveOut(),
    userId: trimmedOr("")(user_id) || leaveOut(),
    name: nameOf(name),
    isHost: set(is_host),
    isSpeaker: set(is_speaker),
  };
};

const readFight: Reader<ReplayFight> = (sent) => {
  const fight = anyRecord(sent);
  return {
    senderName: trimmedOr("")(fight.sender_name) || leaveOut(),
    recipientName: trimmedOr("")(fight.recipient_name) || leaveOut(),
    stake: amount(fight.stake),
    acceptedAt: seconds(fight.accepted_at),
    countdownEndsAt: secondsOrNull(fight.countdown_ends_at),
    liveAt: secondsOrNull(fight.live_at),
    endedAt: secondsOrNull(fight.ended_at),
    winnerName: trimmedOr("")(fight.winner_name),
    outcome: textOr("")(fight.outcome),
  };
};

const readReplay =
  (zoneId: string): Reader<ZoneReplay> =>
  (sent) => {
    const replay = anyRecord(sent);
    return {
      zoneId: trimmedOr(zoneId)(replay.zone_id),
      zoneName: trimmedOr("")(replay.zone_name),
      url: textOr("")(replay.recording_url),
      messages: listOf(readCue)(replay.messages),
      people: listOf(readPresence)(replay.people),
      fights: listOf(readFight)(replay.fights),
    };
  };

/** The recording of a zone; null when the server has none to give. */
export const fetchZoneReplay = (session: Session, zoneId: string): Promise<ZoneReplay | null> =>
  askZone(
    session,
    "GET",
    path`/api/v1/battlezone/zones/${zoneId}/replay/`,
    readReplay(zoneId),
  ).catch((failure) => {
    if (failure instanceof ApiError && failure.status > 0) return null;
    throw failure;
  });
