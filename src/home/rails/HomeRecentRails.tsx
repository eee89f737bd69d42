import type { Session } from "../../services/http/session";

/** A room with something new. */
export interface RoomHighlight {
  id: string;
  name: string;
  unseen: number;
}

export interface HomeRecentRailsProps extends Session {
  showRooms: boolean;
  onOpenRooms?: () => void;
  onOpenRoom?: (roomId: string) => void;
  onStartQuickGame?: () => void;
  onHighlight: (highlight: RoomHighlight | null) => void;
}

/** Not built yet. */
export const HomeRecentRails = (_: HomeRecentRailsProps) => null;
