import type { Session } from "../../services/http/session";
import { displayLine } from "../../services/rooms/display-line";
import { roomLastMessage } from "../../services/rooms/last-message";
import { memberRooms } from "../../services/rooms/member-rooms";
import type { RoomListItem } from "../../services/rooms/room-records";
import { newMessageCount } from "../../words/badge-label";
import { orderForLiveChat } from "./live-chat-order";
import { mapLimited } from "./map-limited";

/** A room as the list of chats shows it. */
export interface LiveChatRow {
  id: string;
  name: string;
  description: string;
  memberCount: number;
  /** The address of a picture, "" for none. */
  cover: string;
  /** How many of its messages are new. */
  unseen_count: number;
  /** Its newest message in one line, "" for none. */
  line: string;
  /** When that came. */
  at: string;
  /** What the server tells of the room's latest, "" for nothing to read. */
  shelfTitle: string;
}

/** Each asks for its messages, and perhaps for the replies to one. */
const ROOMS_AT_ONCE = 4;

/** The rooms that the user is in, those with something new first. */
export async function listChats(session: Session): Promise<LiveChatRow[]> {
  const rooms = await memberRooms(session);
  return orderForLiveChat(await mapLimited(rooms, ROOMS_AT_ONCE, (room) => chatOf(session, room)));
}

async function chatOf(session: Session, room: RoomListItem): Promise<LiveChatRow> {
  return {
    id: room.id,
    name: room.name || "Room",
    description: room.description.trim(),
    memberCount: room.member_count,
    cover: room.cover_image_url.trim(),
    unseen_count: newMessageCount(room.unseen_count),
    shelfTitle: displayLine(room.latest_line),
    ...(await roomLastMessage(session, room.id, room.latest_line)),
  };
}
