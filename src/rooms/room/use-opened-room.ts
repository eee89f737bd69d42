import { useCallback, useEffect, useEffectEvent, useState } from "react";
import { useStore } from "../../platform/store";
import type { Session } from "../../services/http/session";
import { markRoomSeen } from "../../services/server-data/changes";
import type { Save } from "../../services/use-saves";
import { useOnScreen } from "../../ui/on-screen";
import { createOpenedRoom } from "./opened-room";

/** The room and its posts, from the first answer on. */
export function useOpenedRoom(
  session: Session,
  roomId: string,
  save: Save,
  onOpened: (() => void) | undefined,
) {
  const [opened] = useState(() => createOpenedRoom(session, roomId));
  const room = useStore(opened.record.room);
  const [isOpen, setOpen] = useState(false);
  const tellOpened = useEffectEvent(() => onOpened?.());

  const open = useCallback(() => {
    const load = async () => {
      await opened.open();
      markRoomSeen(session.deviceKey, roomId);
    };
    void save("room", "Could not open room", load, () => {
      setOpen(true);
      tellOpened();
    });
  }, [opened, save, session, roomId]);

  // Also for who comes back to it: what others have done shows.
  const isOnScreen = useOnScreen();
  useEffect(() => {
    if (isOnScreen) open();
  }, [open, isOnScreen]);
  // Who was put out of it reads why.
  const isShut = isOpen && room === null;
  useEffect(() => {
    if (isShut) open();
  }, [isShut, open]);

  return {
    opened,
    /** Null until its posts have come, too. */
    room: isOpen ? room : null,
    /** Tries again, after a failure. */
    open,
  };
}
