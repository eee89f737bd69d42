import { formQuery, formText } from "../http/form-query";
import { readList, readPagedList } from "../http/paged-list";
import { pathId } from "../http/path-id";
import type { RoomDetail, RoomListItem } from "./rooms.types";
import { roomsRequest } from "./rooms-request";

/** Rooms that the user is in or may join. */
export const listRooms = async (baseUrl: string, deviceKey: string, before?: string | null) =>
  readPagedList<RoomListItem>(await roomsRequest(baseUrl, deviceKey, "GET", formQuery({ before })));

export const searchRooms = async (baseUrl: string, deviceKey: string, q: string) =>
  readList<RoomListItem>(await roomsRequest(baseUrl, deviceKey, "GET", `/search?q=${formText(q)}`));

/** Only those that the user may join. */
export const discoverRooms = async (baseUrl: string, deviceKey: string) =>
  readList<RoomListItem>(await roomsRequest(baseUrl, deviceKey, "GET", "/discover"));

export interface CollectionSource {
  source_shelf: string;
  /** Blank for a whole shelf. */
  source_topic: string;
  find_ids: string[];
}

export interface CreateRoomBody {
  name: string;
  description: string;
  collections: CollectionSource[];
}

export const createRoom = (baseUrl: string, deviceKey: string, room: CreateRoomBody) =>
  roomsRequest<RoomDetail>(baseUrl, deviceKey, "POST", "", room);

export interface RoomSuggestion {
  name: string;
  description?: string;
  find_ids: string[];
}

/** Proposes a room of the user's finds with that tag. */
export const suggestRoom = (baseUrl: string, deviceKey: string, tag: string) =>
  roomsRequest<RoomSuggestion>(baseUrl, deviceKey, "POST", "/suggest", { tag });

export const getRoom = async (baseUrl: string, deviceKey: string, roomId: string) =>
  roomsRequest<RoomDetail>(baseUrl, deviceKey, "GET", `/${pathId(roomId)}`);

/** What somebody who hasn't joined may see. */
export const previewRoom = async (baseUrl: string, deviceKey: string, roomId: string) =>
  roomsRequest<RoomListItem>(baseUrl, deviceKey, "GET", `/${pathId(roomId)}/preview`);

export const updateRoom = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  fields: Partial<Pick<RoomDetail, "name" | "description" | "is_public">>,
) => roomsRequest<RoomDetail>(baseUrl, deviceKey, "PATCH", `/${pathId(roomId)}`, fields);

export const deleteRoom = async (baseUrl: string, deviceKey: string, roomId: string) =>
  roomsRequest<unknown>(baseUrl, deviceKey, "DELETE", `/${pathId(roomId)}`);

export const joinPublicRoom = async (baseUrl: string, deviceKey: string, roomId: string) =>
  roomsRequest<RoomDetail>(baseUrl, deviceKey, "POST", `/${pathId(roomId)}/join`);

export const leaveRoom = async (baseUrl: string, deviceKey: string, roomId: string) =>
  roomsRequest<unknown>(baseUrl, deviceKey, "POST", `/${pathId(roomId)}/leave`);

export const muteRoom = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  muted: boolean,
) => roomsRequest<RoomDetail>(baseUrl, deviceKey, "POST", `/${pathId(roomId)}/mute`, { muted });

/** Makes a member the room's owner in the user's place. */
export const transferRoom = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  userId: string,
) =>
  roomsRequest<RoomDetail>(baseUrl, deviceKey, "POST", `/${pathId(roomId)}/transfer`, {
    user_id: userId,
  });
