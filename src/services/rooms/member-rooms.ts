import type { Session } from "../http/session";
import { allItems } from "../http/walk-pages";
import type { RoomListItem } from "./room-records";
import { joinedOf } from "./room-roles";
import { listRooms } from "./rooms-client";

const MOST_PAGES = 20;

/** All rooms that the user is in, in the server's order. */
export async function memberRooms(session: Session): Promise<RoomListItem[]> {
  const rooms = await allItems((before) => listRooms(session, before), MOST_PAGES);
  const joined = new Map<string, RoomListItem>();
  for (const room of joinedOf(rooms)) if (!joined.has(room.id)) joined.set(room.id, room);
  return [...joined.values()];
}
