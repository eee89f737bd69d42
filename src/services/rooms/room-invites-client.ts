import { readList } from "../http/paged-list";
import { encodedPathId, pathId } from "../http/path-id";
import type { RoomDetail, RoomFriendInvite, RoomListItem } from "./rooms.types";
import { roomsRequest } from "./rooms-request";

/** An invite for whoever has its token. */
export const createRoomInvite = async (baseUrl: string, deviceKey: string, roomId: string) =>
  roomsRequest<{ token: string; expires_at: string }>(
    baseUrl,
    deviceKey,
    "POST",
    `/${pathId(roomId)}/invites`,
  );

export const revokeRoomInvite = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  inviteId: string,
) =>
  roomsRequest<unknown>(
    baseUrl,
    deviceKey,
    "DELETE",
    `/${pathId(roomId)}/invites/${pathId(inviteId)}`,
  );

/** The room that an invite opens. */
export const peekRoomInvite = async (baseUrl: string, deviceKey: string, token: string) =>
  roomsRequest<RoomListItem>(baseUrl, deviceKey, "GET", `/invites/${encodedPathId(token)}`);

export const acceptRoomInvite = async (baseUrl: string, deviceKey: string, token: string) =>
  roomsRequest<RoomDetail>(baseUrl, deviceKey, "POST", `/invites/${encodedPathId(token)}/accept`);

export const inviteFriendToRoom = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  userId: string,
) =>
  roomsRequest<unknown>(baseUrl, deviceKey, "POST", `/${pathId(roomId)}/friend-invites`, {
    user_id: userId,
  });

export const listRoomFriendInvites = async (baseUrl: string, deviceKey: string) =>
  readList<RoomFriendInvite>(await roomsRequest(baseUrl, deviceKey, "GET", "/friend-invites"));

const friendInvitePath = (inviteId: string) => `/friend-invites/${encodedPathId(inviteId)}`;

export const acceptRoomFriendInvite = async (
  baseUrl: string,
  deviceKey: string,
  inviteId: string,
) => roomsRequest<unknown>(baseUrl, deviceKey, "POST", `${friendInvitePath(inviteId)}/accept`);

export const declineRoomFriendInvite = async (
  baseUrl: string,
  deviceKey: string,
  inviteId: string,
) => roomsRequest<unknown>(baseUrl, deviceKey, "POST", `${friendInvitePath(inviteId)}/decline`);
