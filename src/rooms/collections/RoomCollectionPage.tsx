import type { RoomCollection } from "../../services/rooms/room-records";
import type { OpenRoom } from "../room/open-room";

export interface RoomCollectionPageProps extends OpenRoom {
  collection: RoomCollection;
  onBack: () => void;
  onOpenFind: (findId: string) => void;
}

/** Not built yet. */
export function RoomCollectionPage(_: RoomCollectionPageProps) {
  return null;
}
