import type { Session } from "../../services/http/session";
import type { RoomDetail } from "../../services/rooms/room-records";

/** The room that is open, as its pages share it. Nothing of it changes before the server answers. */
export interface OpenRoom {
  session: Session;
  room: RoomDetail;
  /** Asks for the room and its newest posts anew; older ones that are loaded stay. */
  reload: () => Promise<unknown>;
}
