import type { RoomDetail } from "../../services/rooms/room-records";
import { updateRoom } from "../../services/rooms/rooms-client";
import { showRoom } from "../../services/server-data/changes";
import type { OpenRoom } from "./open-room";

type RoomFields = Parameters<typeof updateRoom>[2];

/** Changes these fields of a room, and no other. */
export async function changeRoom({ session, room, record }: OpenRoom, fields: RoomFields) {
  const isDone = (now: RoomDetail) =>
    Object.entries(fields).every(([name, value]) => now[name as keyof RoomFields] === value);
  const changed = await record.change(() => updateRoom(session, room.id, fields), isDone);
  showRoom(session.deviceKey, room.id, fields);
  return changed;
}
