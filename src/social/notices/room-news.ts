import type { RoomNotice } from "../../services/rooms/room-records";

/** What has happened in one room. */
export interface RoomNews {
  /** Of the room; of the only notice when that names no room. */
  id: string;
  roomId: string;
  name: string;
  /** Of the newest notice. */
  kind: string;
  at: string;
  unreadIds: string[];
}

/** What has no readable time is the oldest. */
export const timeOf = (at: string): number => Date.parse(at) || 0;

/** One entry for each room, in the order of their first notices. */
export function groupRoomNotices(notices: readonly RoomNotice[]): RoomNews[] {
  const rooms = new Map<string, Map<string, RoomNotice>>();
  for (const notice of notices) {
    const key = notice.room_id || notice.id;
    const room = rooms.get(key) ?? new Map<string, RoomNotice>();
    rooms.set(key, room);
    if (!room.has(notice.id)) room.set(notice.id, notice);
  }
  return [...rooms].map(([id, room]) => newsOf(id, [...room.values()]));
}

function newsOf(id: string, notices: RoomNotice[]): RoomNews {
  const newest = notices.reduce((latest, notice) =>
    timeOf(notice.created_at) > timeOf(latest.created_at) ? notice : latest,
  );
  const named = newest.room_name.trim()
    ? newest
    : notices.find(({ room_name }) => room_name.trim());
  return {
    id,
    roomId: newest.room_id.trim(),
    name: named?.room_name.trim() ?? "Room",
    kind: newest.kind,
    at: newest.created_at,
    unreadIds: notices.filter(({ read }) => !read).map((notice) => notice.id),
  };
}
