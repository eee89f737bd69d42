import { answerOrLook } from "../../services/answer-or-look";
import { isShutOut } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { getRoom } from "../../services/rooms/rooms-client";

/** Whether the user is in the room no more: the server shows it to those inside only. */
export const isOutside = (session: Session, roomId: string): Promise<boolean> =>
  getRoom(session, roomId).then(() => false, isShutOut);

/** Leaves or deletes a room. Without an answer, the room itself tells whether the user is out. */
export async function goOnce(
  session: Session,
  roomId: string,
  go: (session: Session, roomId: string) => Promise<void>,
): Promise<void> {
  await answerOrLook(
    () => go(session, roomId),
    async () => (await isOutside(session, roomId)) || null,
  );
}
