import { useEffect, useEffectEvent, useId, useState } from "react";
import type { Session } from "../../services/http/session";
import { markRoomSeen } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";
import { createOpenedRoom } from "./opened-room";
import { useRoom } from "./use-room";

/** The room and its posts, from the first answer on. */
export function useOpenedRoom(session: Session, roomId: string, onOpened?: () => void) {
  const [opened] = useState(() => createOpenedRoom(session, roomId));
  const room = useRoom(session, roomId);
  const posts = useAnswer({
    // Each opening has posts of its own.
    queryKey: [session.deviceKey, "open room", roomId, useId()],
    async ask() {
      await opened.renewPosts();
      markRoomSeen(session.deviceKey, roomId);
      return true;
    },
    failed: "Could not open room",
    gcTime: 0,
  });

  const isOpen = room.answer !== undefined && posts.answer !== undefined;
  const tellOpened = useEffectEvent(() => onOpened?.());
  useEffect(() => {
    if (isOpen) tellOpened();
  }, [isOpen]);

  return {
    opened,
    /** Null until its posts have come, too. */
    room: (isOpen && room.answer) || null,
    /** Why it couldn't be opened, or shown as it is now. */
    error: (room.answer ? "" : room.error) || posts.error,
    /** The same for who sees these posts of it. */
    errorBelow: posts.errorBelow,
    /** For who doesn't wait until it comes by itself. */
    openAgain: () => Promise.all([room.reload(), posts.reload()]),
  };
}
