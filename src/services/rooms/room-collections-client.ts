import { formQuery } from "../http/form-query";
import { readPagedList } from "../http/paged-list";
import { pathId } from "../http/path-id";
import type { RoomCollectionItem, RoomDetail } from "./rooms.types";
import type { CollectionSource } from "./rooms-client";
import { roomsRequest } from "./rooms-request";

export const addRoomCollection = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  collection: CollectionSource,
) =>
  roomsRequest<unknown>(baseUrl, deviceKey, "POST", `/${pathId(roomId)}/collections`, collection);

const collectionPath = (roomId: string, collectionId: string) =>
  `/${pathId(roomId)}/collections/${pathId(collectionId)}`;

export const updateRoomCollection = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  collectionId: string,
  name: string,
) =>
  roomsRequest<RoomDetail>(baseUrl, deviceKey, "PATCH", collectionPath(roomId, collectionId), {
    name,
  });

export const removeRoomCollection = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  collectionId: string,
) => roomsRequest<RoomDetail>(baseUrl, deviceKey, "DELETE", collectionPath(roomId, collectionId));

export const listRoomCollectionItems = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  collectionId: string,
  before?: string | null,
) =>
  readPagedList<RoomCollectionItem>(
    await roomsRequest(
      baseUrl,
      deviceKey,
      "GET",
      `${collectionPath(roomId, collectionId)}/items${formQuery({ before })}`,
    ),
  );

export const removeRoomItem = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  collectionId: string,
  itemId: string,
) =>
  roomsRequest<RoomDetail>(
    baseUrl,
    deviceKey,
    "DELETE",
    `${collectionPath(roomId, collectionId)}/items/${pathId(itemId)}`,
  );
