import { answerOrLook } from "../answer-or-look";
import type { Session } from "../http/session";
import { hasJoined } from "./room-roles";
import { getRoom } from "./rooms-client";

/** Lets the user into a room. Without an answer, the room itself tells whether they are in. */
export async function joinOnce(
  session: Session,
  roomId: string,
  join: () => Promise<unknown>,
): Promise<void> {
  await answerOrLook(join, async () => {
    const room = await getRoom(session, roomId);
    return hasJoined(room.role) ? room : null;
  });
}
