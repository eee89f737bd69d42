import { isRefusal } from "../http/api-error";
import type { Session } from "../http/session";
import { hasJoined } from "./room-roles";
import { getRoom } from "./rooms-client";

/** Lets the user into a room. Without an answer, the room itself tells whether they are in. */
export async function joinOnce(
  session: Session,
  roomId: string,
  join: () => Promise<unknown>,
): Promise<void> {
  try {
    await join();
  } catch (failure) {
    const room = isRefusal(failure) ? null : await getRoom(session, roomId).catch(() => null);
    if (!room || !hasJoined(room.role)) throw failure;
  }
}
