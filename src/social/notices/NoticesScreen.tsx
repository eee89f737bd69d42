import type { Session } from "../../services/http/session";

export interface NoticesScreenProps extends Session {
  onBack: () => void;
  onOpenRoom: (roomId: string) => void;
  onOpenFriends?: (tab: "friends" | "requests") => void;
  onOpenFriendProfile?: (userId: string) => void;
  onOpenFind?: (findId: string) => void;
  onOpenCuratorix?: () => void;
}

/** Not built yet. */
export function NoticesScreen(_: NoticesScreenProps) {
  return null;
}
