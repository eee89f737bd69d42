import type { NewRoom } from "./use-new-room";

export interface ComposeRoomProps {
  newRoom: NewRoom;
  /** Has the user choose single finds in the library. */
  onViewAll: () => void;
  onCreated: (roomId: string) => void;
  onBack: () => void;
}

/** Not built yet. */
export function ComposeRoom(_: ComposeRoomProps) {
  return null;
}
