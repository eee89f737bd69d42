import { path } from "../../services/http/path";
import {
  count,
  id,
  listAnswer,
  listOf,
  oneOf,
  record,
  recordReader,
  written,
} from "../../services/http/record-reader";
import type { Session } from "../../services/http/session";
import { askZone } from "./ask-zone";

const trimmed = (usual: string) => (sent: unknown) => written()(sent).trim() || usual;

const readRecentZone = recordReader({
  id,
  room_id: written(),
  room_name: trimmed("Room"),
  name: trimmed("Private zone"),
  people_count: (sent) => Math.floor(count(sent)),
});
export type RecentZone = ReturnType<typeof readRecentZone>;

/** The private zones that the user was in lately, in any room. */
export const listRecentZones = (session: Session) =>
  askZone(session, "GET", path`/api/v1/battlezone/zones/recent/`, listAnswer(readRecentZone));

const readZone = recordReader({
  id,
  name: trimmed("Private zone"),
  status: oneOf("live", "empty", "ended"),
  /** Who is inside. */
  people: listOf(record),
});
export type PrivateZone = ReturnType<typeof readZone>;

/** The private zones of a room, also those that nobody is in any more. */
export const listRoomZones = (session: Session, roomId: string) =>
  askZone(session, "GET", path`/api/v1/battlezone/zones/by-room/${roomId}/`, listAnswer(readZone));
