import { useEffect, useEffectEvent, useId, useState } from "react";
import { useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { markRoomSeen } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";
import { createOpenedRoom } from "./opened-room";

/** The room and its posts, from the first answer on. */
export function useOpenedRoom(session: Session, roomId: string, onOpened?: () => void) {
  const [opened] = useState(() => createOpenedRoom(session, roomId));
  const room = useStore(opened.record.room);
  const {
    answer: isOpen = false,
    error,
    reload,
  } = useAnswer({
    // Each opening has posts of its own.
    queryKey: [session.deviceKey, "open room", roomId, useId()],
    async ask() {
      await opened.open();
      markRoomSeen(session.deviceKey, roomId);
      return true;
    },
    failed: "Could not open room",
    gcTime: 0,
  });

  const tellOpened = useEffectEvent(() => onOpened?.());
  useEffect(() => {
    if (isOpen) tellOpened();
  }, [isOpen]);
  // Who was put out of it reads why.
  const readWhy = useEffectEvent(() => void reload());
  const isShut = isOpen && room === null;
  useEffect(() => {
    if (isShut) readWhy();
  }, [isShut]);

  return {
    opened,
    /** Null until its posts have come, too. */
    room: isOpen ? room : null,
    /** Why it couldn't be opened, or shown as it is now. */
    error,
    /** For who doesn't wait until it comes by itself. */
    openAgain: () => void reload(),
  };
}
