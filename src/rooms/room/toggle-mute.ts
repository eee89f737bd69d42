import { muteRoom } from "../../services/rooms/rooms-client";
import type { OpenRoom } from "./open-room";

export const MUTE_FAILED = "Could not update mute";

/** Turns the room's notices off or on again for the user. */
export function toggleMute({ session, room, record }: OpenRoom) {
  const muted = !room.muted;
  return record.change(
    () => muteRoom(session, room.id, muted),
    (now) => now.muted === muted,
  );
}
