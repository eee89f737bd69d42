import type { RoomDetail } from "../../services/rooms/room-records";
import { updateRoom } from "../../services/rooms/rooms-client";
import { showRoom } from "../../services/server-data/changes";
import type { OpenRoom } from "./open-room";
import { changeInTurn } from "./use-room";

type RoomFields = Parameters<typeof updateRoom>[2];

/** Changes these fields of a room, and no other. */
export async function changeRoom(open: OpenRoom, fields: RoomFields) {
  const { session, room } = open;
  const isDone = (now: RoomDetail) =>
    Object.entries(fields).every(([name, value]) => now[name as keyof RoomFields] === value);
  const changed = await changeInTurn(open, () => updateRoom(session, room.id, fields), isDone);
  showRoom(session.deviceKey, room.id, fields);
  return changed;
}
