/*
 * Handles two kinds of invites: those open to whoever has a token, and those sent to one friend. A
 * token can be looked at before it is accepted, and accepting it answers the whole room. A
 * friend's invite is known by its id, and neither accepting nor declining it gives anything back.
 */
import { askFinds } from "../finds/ask-finds";
import { encoded, path } from "../http/path";
import { bareList, id, moment, nothing, recordReader } from "../http/record-reader";
import type { Session } from "../http/session";
import { ROOMS, readFriendInvite, readRoomDetail, readRoomListItem } from "./room-records";

/**
 * Has the token but no id, while revoking needs the id; that one stands in the room's own list of
 * invites.
 */
const readInvite = recordReader({ token: id, expires_at: moment });
export type RoomInvite = ReturnType<typeof readInvite>;

/** An invite for whoever has its token. */
export const createRoomInvite = (session: Session, roomId: string) =>
  askFinds(session, "POST", path`${ROOMS}/${roomId}/invites`, readInvite);

/**
 * Takes the invite's id, not its token.
 */
export const revokeRoomInvite = (session: Session, roomId: string, inviteId: string) =>
  askFinds(session, "DELETE", path`${ROOMS}/${roomId}/invites/${inviteId}`, nothing);

/** The room that an invite opens. */
export const peekRoomInvite = (session: Session, token: string) =>
  askFinds(session, "GET", path`${ROOMS}/invites/${encoded(token)}`, readRoomListItem);

/**
 * The answer is the whole room with the user's role in it, so it need not be loaded again.
 */
export const acceptRoomInvite = (session: Session, token: string) =>
  askFinds(session, "POST", path`${ROOMS}/invites/${encoded(token)}/accept`, readRoomDetail);

export const inviteFriendToRoom = (session: Session, roomId: string, userId: string) =>
  askFinds(session, "POST", path`${ROOMS}/${roomId}/friend-invites`, nothing, {
    body: { user_id: userId },
  });

/**
 * Covers all rooms at once; the room_id of each invite tells where it leads.
 */
export const listRoomFriendInvites = (session: Session) =>
  askFinds(session, "GET", path`${ROOMS}/friend-invites`, bareList(readFriendInvite));

/**
 * Reads no room from the answer, so the caller needs the invite's room_id to know which one was
 * entered.
 */
export const acceptRoomFriendInvite = (session: Session, inviteId: string) =>
  askFinds(session, "POST", path`${ROOMS}/friend-invites/${encoded(inviteId)}/accept`, nothing);

export const declineRoomFriendInvite = (session: Session, inviteId: string) =>
  askFinds(session, "POST", path`${ROOMS}/friend-invites/${encoded(inviteId)}/decline`, nothing);
