import { askFinds } from "../finds/ask-finds";
import { formEncoded, path, query } from "../http/path";
import {
  bareList,
  id,
  listAnswer,
  listOf,
  nothing,
  pageOf,
  recordReader,
  text,
} from "../http/record-reader";
import type { Session } from "../http/session";
import { ROOMS, type RoomDetail, readRoomDetail, readRoomListItem } from "./room-records";

/** Rooms that the user is in or may join. */
export const listRooms = (session: Session, before?: string | null) =>
  askFinds(session, "GET", path`${ROOMS}${query({ before })}`, pageOf(readRoomListItem));

export const searchRooms = (session: Session, q: string) =>
  askFinds(session, "GET", path`${ROOMS}/search?q=${formEncoded(q)}`, listAnswer(readRoomListItem));

/** Only those that the user may join. */
export const discoverRooms = (session: Session) =>
  askFinds(session, "GET", path`${ROOMS}/discover`, bareList(readRoomListItem));

export interface CollectionSource {
  /** One of those that everybody has: the room may read it. */
  source_shelf: string;
  /** Blank for a whole shelf. */
  source_topic: string;
  find_ids: string[];
}

interface CreateRoomBody {
  name: string;
  description: string;
  collections: CollectionSource[];
}

export const createRoom = (session: Session, room: CreateRoomBody) =>
  askFinds(session, "POST", ROOMS, readRoomDetail, { body: room });

const readSuggestion = recordReader({ name: text, description: text, find_ids: listOf(id) });

/** Proposes a room of the user's finds with that tag. */
export const suggestRoom = (session: Session, tag: string) =>
  askFinds(session, "POST", path`${ROOMS}/suggest`, readSuggestion, { body: { tag } });

export const getRoom = (session: Session, roomId: string) =>
  askFinds(session, "GET", path`${ROOMS}/${roomId}`, readRoomDetail);

/** What somebody who hasn't joined may see. */
export const previewRoom = (session: Session, roomId: string) =>
  askFinds(session, "GET", path`${ROOMS}/${roomId}/preview`, readRoomListItem);

export const updateRoom = (
  session: Session,
  roomId: string,
  fields: Partial<Pick<RoomDetail, "name" | "description" | "is_public">>,
) => askFinds(session, "PATCH", path`${ROOMS}/${roomId}`, readRoomDetail, { body: fields });

export const deleteRoom = (session: Session, roomId: string) =>
  askFinds(session, "DELETE", path`${ROOMS}/${roomId}`, nothing);

export const joinPublicRoom = (session: Session, roomId: string) =>
  askFinds(session, "POST", path`${ROOMS}/${roomId}/join`, readRoomDetail);

export const leaveRoom = (session: Session, roomId: string) =>
  askFinds(session, "POST", path`${ROOMS}/${roomId}/leave`, nothing);

export const muteRoom = (session: Session, roomId: string, muted: boolean) =>
  askFinds(session, "POST", path`${ROOMS}/${roomId}/mute`, readRoomDetail, { body: { muted } });

/** Makes a member the room's owner in the user's place. */
export const transferRoom = (session: Session, roomId: string, userId: string) =>
  askFinds(session, "POST", path`${ROOMS}/${roomId}/transfer`, readRoomDetail, {
    body: { user_id: userId },
  });
