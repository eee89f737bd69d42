/*
 * Lists the members of a room, changes their roles, and puts them out or lets them back in. All
 * requests go through roomsRequest with paths that begin at the room.
 */
import { formQuery } from "../http/form-query";
import { readPagedList } from "../http/paged-list";
import { pathId } from "../http/path-id";
import type { RoomMember } from "./rooms.types";
import { roomsRequest } from "./rooms-request";

/**
 * The answer is awaited first, because readPagedList takes the answer itself and not a promise.
 */
export const listRoomMembers = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  before?: string | null,
) =>
  readPagedList<RoomMember>(
    await roomsRequest(
      baseUrl,
      deviceKey,
      "GET",
      `/${pathId(roomId)}/members${formQuery({ before })}`,
    ),
  );

const memberPath = (roomId: string, userId: string) =>
  `/${pathId(roomId)}/members/${pathId(userId)}`;

/**
 * Can't make an owner: the type allows "admin" and "member" alone, and ownership passes through
 * transferRoom. The answer's type is only declared here, not checked when it runs.
 */
export const setRoomMemberRole = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  userId: string,
  role: "admin" | "member",
) =>
  roomsRequest<Pick<RoomMember, "role">>(baseUrl, deviceKey, "PATCH", memberPath(roomId, userId), {
    role,
  });

/** Puts somebody out and keeps them out. */
export const removeRoomMember = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  userId: string,
) => roomsRequest<unknown>(baseUrl, deviceKey, "DELETE", memberPath(roomId, userId));

/** Lets somebody back in who was removed. */
export const unbanRoomMember = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  userId: string,
) =>
  roomsRequest<unknown>(baseUrl, deviceKey, "DELETE", `/${pathId(roomId)}/bans/${pathId(userId)}`);
