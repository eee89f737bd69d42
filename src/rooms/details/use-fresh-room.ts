import { useEffect, useEffectEvent } from "react";
import { getRoom } from "../../services/rooms/rooms-client";
import type { OpenRoom } from "../room/open-room";

/**
 * Asks for the room once as its page opens: under an open thread it can be hours old, and with it what
 * the user may do.
 */
export function useFreshRoom({ session, room, setRoom }: OpenRoom): void {
  // Whatever has changed the room meanwhile is newer than the answer.
  const take = useEffectEvent((fresh: typeof room, old: typeof room) => {
    if (room === old) setRoom(fresh);
  });
  const ask = useEffectEvent(async () => take(await getRoom(session, room.id), room));
  useEffect(() => {
    // What shows stays, and the members on the same page tell of a failure.
    ask().catch(() => {});
  }, []);
}
