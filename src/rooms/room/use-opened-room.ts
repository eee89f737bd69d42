import { useEffect, useEffectEvent, useState } from "react";
import type { Session } from "../../services/http/session";
import { markRoomSeen } from "../../services/server-data/changes";
import type { Save } from "../../services/use-saves";
import { createOpenedRoom } from "./opened-room";

/** The room and its posts, from the first answer on. */
export function useOpenedRoom(
  session: Session,
  roomId: string,
  save: Save,
  onOpened: (() => void) | undefined,
) {
  const [opened] = useState(() => createOpenedRoom(session, roomId));
  const tellOpened = useEffectEvent(() => onOpened?.());

  useEffect(() => {
    const open = async () => {
      await opened.load();
      markRoomSeen(session.deviceKey, roomId);
    };
    void save("room", "Could not open room", open, () => tellOpened());
  }, [opened, save, session, roomId]);

  return opened;
}
