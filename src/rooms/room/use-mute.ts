import { muteRoom } from "../../services/rooms/rooms-client";
import { useSave } from "../../services/use-save";
import type { OpenRoom } from "./open-room";

export const MUTE_FAILED = "Could not update mute";

/** Turns the room's notices off or on again for the user. */
export async function toggleMute({ session, room, setRoom }: OpenRoom): Promise<void> {
  setRoom(await muteRoom(session, room.id, !room.muted));
}

/** The same for a button that has the words for its failure to itself. */
export function useMute() {
  const { save, isSaving, error } = useSave(MUTE_FAILED);
  return { isSaving, error, toggle: (open: OpenRoom) => save(() => toggleMute(open)) };
}
