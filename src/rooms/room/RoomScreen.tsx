import type { Session } from "../../services/http/session";

export interface RoomScreenProps extends Session {
  roomId: string;
  onBack: () => void;
  onOpenFind: (findId: string) => void;
}

/** Not built yet. */
export function RoomScreen(_: RoomScreenProps) {
  return null;
}
