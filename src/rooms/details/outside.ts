import { ApiError, isRefusal } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { getRoom } from "../../services/rooms/rooms-client";

/** Whether the user is in the room no more: the server shows it to those inside only. */
export const isOutside = (session: Session, roomId: string): Promise<boolean> =>
  getRoom(session, roomId).then(
    () => false,
    (failure) => failure instanceof ApiError && [403, 404].includes(failure.status),
  );

/** Leaves or deletes a room. Without an answer, the room itself tells whether the user is out. */
export async function goOnce(
  session: Session,
  roomId: string,
  go: (session: Session, roomId: string) => Promise<void>,
): Promise<void> {
  try {
    await go(session, roomId);
  } catch (failure) {
    if (isRefusal(failure) || !(await isOutside(session, roomId))) throw failure;
  }
}
