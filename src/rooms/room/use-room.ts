import { createQueue } from "../../platform/queue";
import { answerOrLook } from "../../services/answer-or-look";
import { isShutOut } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { keptByAccount } from "../../services/kept";
import type { RoomDetail } from "../../services/rooms/room-records";
import { getRoom } from "../../services/rooms/rooms-client";
import {
  changeAnswer,
  markRoomsChanged,
  readNow,
  reloadLists,
  type ServerKey,
  writeNow,
} from "../../services/server-data/changes";
import { useAnswer, type When } from "../../services/server-data/use-answer";
import type { OpenRoom } from "./open-room";

const keyOf = ({ deviceKey }: Session, roomId: string): ServerKey => [deviceKey, "room", roomId];

/** A room as the server tells it; nothing once the user is in it no more. */
export const useRoom = (session: Session, roomId: string, when: When = {}) =>
  useAnswer({
    ...when,
    queryKey: keyOf(session, roomId),
    async ask() {
      try {
        return await getRoom(session, roomId);
      } catch (failure) {
        // They still name it.
        if (isShutOut(failure)) markRoomsChanged(session.deviceKey);
        throw failure;
      }
    },
    failed: "Could not open room",
  });

const EVERY_MS = 5_000;

/**
 * Has the room read again and again while a page tells of it: what the user may do there, and whether they are
 * in it at all, is for others to change.
 */
export const useFollowedRoom = ({ session, room }: OpenRoom) =>
  useRoom(session, room.id, { refetchInterval: EVERY_MS });

/** Something has told that the room isn't any more as it shows. */
export const markRoomOld = (session: Session, roomId: string): void =>
  reloadLists(keyOf(session, roomId));

/** Asks for the room behind the pages that show it, and shows it there. */
export const readRoom = (session: Session, roomId: string): Promise<RoomDetail> =>
  readNow(keyOf(session, roomId), () => getRoom(session, roomId));

/** An invite of the room leads nowhere any more. */
export const showInviteGone = (session: Session, roomId: string, inviteId: string): void =>
  changeAnswer<RoomDetail>(keyOf(session, roomId), (room) => ({
    ...room,
    invites: room.invites.filter(({ id }) => id !== inviteId),
  }));

/** Whatever is changed in a room is answered with all of it: an older answer would undo a later one. */
const turnsIn = keptByAccount(createQueue);

/**
 * Changes the room, and shows the answer.
 *
 * @param isDone tells by the room, when no answer says whether the change was made. It names only the first of its
 * people and saves: of others their lists tell.
 */
export function changeInTurn(
  { session, room: { id } }: OpenRoom,
  make: () => Promise<RoomDetail>,
  isDone: (room: RoomDetail) => boolean | Promise<boolean>,
): Promise<RoomDetail> {
  const look = async () => {
    const now = await getRoom(session, id);
    return (await isDone(now)) ? now : null;
  };
  const change = () => writeNow(keyOf(session, id), () => answerOrLook(make, look));
  return turnsIn(session, id)(change);
}
