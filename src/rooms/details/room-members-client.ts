import { askFinds } from "../../services/finds/ask-finds";
import { path, query } from "../../services/http/path";
import { nothing, pageOf, recordReader, text } from "../../services/http/record-reader";
import type { Session } from "../../services/http/session";
import { readRoomMember } from "../../services/rooms/room-records";

const roomPath = (roomId: string) => path`/api/v1/finds/rooms/${roomId}`;
const memberPath = (roomId: string, userId: string) => path`${roomPath(roomId)}/members/${userId}`;

export const listRoomMembers = (session: Session, roomId: string, before?: string | null) =>
  askFinds(
    session,
    "GET",
    path`${roomPath(roomId)}/members${query({ before })}`,
    pageOf(readRoomMember),
  );

/** Gives the role that the member has now. */
export const setRoomMemberRole = (
  session: Session,
  roomId: string,
  userId: string,
  role: "admin" | "member",
) =>
  askFinds(session, "PATCH", memberPath(roomId, userId), recordReader({ role: text }), {
    body: { role },
  });

/** Puts somebody out and keeps them out. */
export const removeRoomMember = (session: Session, roomId: string, userId: string) =>
  askFinds(session, "DELETE", memberPath(roomId, userId), nothing);

/** Lets somebody back in who was removed. */
export const unbanRoomMember = (session: Session, roomId: string, userId: string) =>
  askFinds(session, "DELETE", path`${roomPath(roomId)}/bans/${userId}`, nothing);
