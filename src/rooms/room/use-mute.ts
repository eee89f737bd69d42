import { muteRoom } from "../../services/rooms/rooms-client";
import { useSave } from "../../services/use-save";
import type { OpenRoom } from "./open-room";

/** Turns the room's notices off or on again for the user. */
export function useMute() {
  const { save, isSaving, error } = useSave("Could not update mute");
  return {
    isSaving,
    error,
    toggle: ({ session, room, setRoom }: OpenRoom) =>
      save(() => muteRoom(session, room.id, !room.muted), setRoom),
  };
}
