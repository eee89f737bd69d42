import { muteRoom } from "../../services/rooms/rooms-client";
import type { OpenRoom } from "./open-room";
import { changeInTurn } from "./use-room";

export const MUTE_FAILED = "Could not update mute";

/** Turns the room's notices off or on again for the user. */
export function toggleMute(open: OpenRoom) {
  const { session, room } = open;
  const muted = !room.muted;
  return changeInTurn(
    open,
    () => muteRoom(session, room.id, muted),
    (now) => now.muted === muted,
  );
}
