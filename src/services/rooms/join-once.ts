import { answerOrLook } from "../answer-or-look";
import { hearOf } from "../http/just-told";
import type { Session } from "../http/session";
import { hasJoined } from "./room-roles";
import { getRoom } from "./rooms-client";

/**
 * Lets the user into a room. When that fails, the room itself tells whether they are in: the answer may be
 * lost, or the invite may have been accepted on another phone.
 */
export async function joinOnce(
  session: Session,
  roomId: string,
  join: () => Promise<unknown>,
): Promise<void> {
  await answerOrLook(join, async () => hasJoined((await getRoom(session, roomId)).role) || null);
  // Not every answer names the room.
  hearOf(session.deviceKey, [roomId]);
}
