import { muteRoom } from "../../services/rooms/rooms-client";
import type { OpenRoom } from "./open-room";

export const MUTE_FAILED = "Could not update mute";

/** Turns the room's notices off or on again for the user. */
export async function toggleMute({ session, room, setRoom }: OpenRoom): Promise<void> {
  setRoom(await muteRoom(session, room.id, !room.muted));
}
