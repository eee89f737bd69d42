import type { Session } from "../../services/http/session";

export interface RoomChatsScreenProps extends Session {
  onBack: () => void;
  onOpenRoom: (roomId: string) => void;
}

/** Not built yet. */
export function RoomChatsScreen(_: RoomChatsScreenProps) {
  return null;
}
