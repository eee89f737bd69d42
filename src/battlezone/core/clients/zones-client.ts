import { type Path, path, query } from "../../../services/http/path";
import {
  anyRecord,
  id,
  listAnswer,
  listOf,
  moment,
  oneOf,
  recordReader,
  written,
} from "../../../services/http/record-reader";
import type { Session } from "../../../services/http/session";
import { USUAL_GAME } from "../zone-games";
import { askZone, taken } from "./ask-zone";
import { type ChatPart, chatQuery, readChatLine } from "./chat-lines";
import { readLiveRoomToken, readPerson } from "./live-room";
import { balance, set, textOr, trimmedOr } from "./zone-readers";

const readRecentZone = recordReader({
  id,
  room_id: written(),
  room_name: trimmedOr("Room"),
  name: trimmedOr("Private zone"),
  people_count: balance,
});
export type RecentZone = ReturnType<typeof readRecentZone>;

const ZONES = path`/api/v1/battlezone/zones`;

/** The private zones that the user was in lately, in any room. */
export const listRecentZones = (session: Session) =>
  askZone(session, "GET", path`${ZONES}/recent/`, listAnswer(readRecentZone));

const readZonePerson = (sent: unknown) => ({
  ...readPerson("Member")(sent),
  avatar_url: trimmedOr("")(anyRecord(sent).avatar_url),
});
export type ZonePerson = ReturnType<typeof readZonePerson>;

const readZone = recordReader({
  id,
  room_id: written(),
  name: trimmedOr("Private zone"),
  /** The game that is played there. */
  fight_type: textOr(USUAL_GAME),
  status: oneOf("live", "empty", "ended"),
  empty_since: moment,
  you_are_host: set,
  you_are_inside: set,
  pulse_balance: balance,
  /** Who is inside. */
  people: listOf(readZonePerson),
});
export type PrivateZone = ReturnType<typeof readZone>;

/** The private zones of a room, also those that nobody is in any more. */
export const listRoomZones = (session: Session, roomId: string) =>
  askZone(session, "GET", path`${ZONES}/by-room/${roomId}/`, listAnswer(readZone));

const change = (session: Session, address: Path, body = {}) =>
  askZone(session, "POST", address, readZone, { body });

export const createZone = (
  session: Session,
  roomId: string,
  name: string,
  fightType: string = USUAL_GAME,
) => change(session, path`${ZONES}/`, { room_id: roomId, name, fight_type: fightType });

export const loadZone = (session: Session, zoneId: string) =>
  askZone(session, "GET", path`${ZONES}/${zoneId}/`, readZone);

export const joinZone = (session: Session, zoneId: string) =>
  change(session, path`${ZONES}/${zoneId}/join/`);

/** `isAway` keeps the user's place for a while: the app has only gone to the background. */
export const leaveZone = (session: Session, zoneId: string, isAway = false) =>
  change(session, path`${ZONES}/${zoneId}/leave/${query({ away: isAway ? "true" : "" })}`);

export const handHost = (session: Session, zoneId: string, userId: string) =>
  change(session, path`${ZONES}/${zoneId}/host/`, { user_id: userId });

export const setSpeaker = (session: Session, zoneId: string, userId: string, speaking: boolean) =>
  change(session, path`${ZONES}/${zoneId}/speaker/`, { user_id: userId, speaking });

export const zoneToken = (session: Session, zoneId: string) =>
  askZone(session, "POST", path`${ZONES}/${zoneId}/token/`, readLiveRoomToken, { body: {} });

const readLine = readChatLine("Member");

export const listZoneChat = (session: Session, zoneId: string, part: ChatPart = {}) =>
  askZone(session, "GET", path`${ZONES}/${zoneId}/chat/${chatQuery(part)}`, (sent) =>
    listOf(readLine)(anyRecord(sent).messages),
  );

export const sendZoneChat = (session: Session, zoneId: string, words: string) =>
  askZone(session, "POST", path`${ZONES}/${zoneId}/chat/`, readLine, { body: { text: words } });

export const reportZone = (session: Session, zoneId: string, reason: string, note: string) =>
  askZone(session, "POST", path`${ZONES}/${zoneId}/report/`, taken, { body: { reason, note } });
