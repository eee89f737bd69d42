import type { Session } from "../http/session";
import { allItems } from "../http/walk-pages";
import type { RoomListItem } from "./room-records";
import { joinedOf } from "./room-roles";
import { listRooms } from "./rooms-client";

/** More than anybody has. The first of them show long before that. */
const MOST_PAGES = 100;

/** All rooms that the user is in, in the server's order. `tell` hears those that have come so far. */
export async function memberRooms(
  session: Session,
  tell: (soFar: RoomListItem[]) => void = () => {},
): Promise<RoomListItem[]> {
  const joined = new Map<string, RoomListItem>();
  await allItems(async (before) => {
    const page = await listRooms(session, before);
    for (const room of joinedOf(page.items)) if (!joined.has(room.id)) joined.set(room.id, room);
    if (joined.size > 0) tell([...joined.values()]);
    return page;
  }, MOST_PAGES);
  return [...joined.values()];
}
