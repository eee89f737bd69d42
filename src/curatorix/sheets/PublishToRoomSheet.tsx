import type { Session } from "../../services/http/session";
import type { RoomListItem } from "../../services/rooms/room-records";

export interface PublishToRoomSheetProps extends Session {
  visible: boolean;
  findId: string;
  onClose: () => void;
  /** The find stands in that room now. */
  onDone: (room: RoomListItem) => void;
}

/** Not built yet. */
export const PublishToRoomSheet = (_: PublishToRoomSheetProps) => null;
