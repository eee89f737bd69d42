import type { Session } from "../http/session";
import type { RoomListItem } from "./room-records";
import { hasJoined } from "./room-roles";
import { listRooms } from "./rooms-client";

/** Ends a walk through a server that always offers another page. */
const MOST_PAGES = 20;

/** All rooms that the user is in, in the server's order. */
export async function memberRooms(session: Session): Promise<RoomListItem[]> {
  const joined = new Map<string, RoomListItem>();
  let before: string | null = null;
  for (let pages = 0; pages < MOST_PAGES; pages += 1) {
    const { items, next_cursor } = await listRooms(session, before);
    for (const room of items) {
      if (hasJoined(room.role) && !joined.has(room.id)) joined.set(room.id, room);
    }
    if (!next_cursor || next_cursor === before || items.length === 0) break;
    before = next_cursor;
  }
  return [...joined.values()];
}
