import type { Session } from "../../services/http/session";
import type { Save } from "../../services/use-saves";
import type { Thread } from "../../ui/thread/use-thread";
import type { OpenedRoom } from "./opened-room";

/** What everything that is done in an open room works with. */
export interface RoomTools {
  session: Session;
  roomId: string;
  opened: OpenedRoom;
  save: Save;
  /** An empty text takes away what was said of a failure. */
  complain: (text: string) => void;
  tell: Thread["tell"];
}
