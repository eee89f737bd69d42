/*
 * Changes the collections of a room and pages through the items of one. The two path helpers build
 * on each other and on ROOMS, so every request here shares one address scheme. Renaming a
 * collection, removing one and removing an item each answer the whole room, which callers can show
 * without asking again.
 */
import { askFinds } from "../finds/ask-finds";
import { path, query } from "../http/path";
import { nothing, pageOf } from "../http/record-reader";
import type { Session } from "../http/session";
import { ROOMS, readCollectionItem, readRoomDetail } from "./room-records";
import type { CollectionSource } from "./rooms-client";

const collectionsPath = (roomId: string) => path`${ROOMS}/${roomId}/collections`;
const collectionPath = (roomId: string, collectionId: string) =>
  path`${collectionsPath(roomId)}/${collectionId}`;

/**
 * Unlike the other changes here, this reads nothing from the answer; who needs the new
 * collection's id has to load the room.
 */
export const addRoomCollection = (session: Session, roomId: string, collection: CollectionSource) =>
  askFinds(session, "POST", collectionsPath(roomId), nothing, { body: collection });

/**
 * Only the name is sent, so a collection's items can't be changed this way.
 */
export const updateRoomCollection = (
  session: Session,
  roomId: string,
  collectionId: string,
  name: string,
) =>
  askFinds(session, "PATCH", collectionPath(roomId, collectionId), readRoomDetail, {
    body: { name },
  });

export const removeRoomCollection = (session: Session, roomId: string, collectionId: string) =>
  askFinds(session, "DELETE", collectionPath(roomId, collectionId), readRoomDetail);

/**
 * For the next page, pass the cursor that came with the page before; leave it out for the first.
 */
export const listRoomCollectionItems = (
  session: Session,
  roomId: string,
  collectionId: string,
  before?: string | null,
) =>
  askFinds(
    session,
    "GET",
    path`${collectionPath(roomId, collectionId)}/items${query({ before })}`,
    pageOf(readCollectionItem),
  );

export const removeRoomItem = (
  session: Session,
  roomId: string,
  collectionId: string,
  itemId: string,
) =>
  askFinds(
    session,
    "DELETE",
    path`${collectionPath(roomId, collectionId)}/items/${itemId}`,
    readRoomDetail,
  );
