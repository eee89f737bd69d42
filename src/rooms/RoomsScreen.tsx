import type { Session } from "../services/http/session";

export interface RoomsScreenProps extends Session {
  /** What shows first: the rooms, the form for a new one, the chats, or the rooms asking where to play. */
  start?: "rooms" | "compose" | "live" | "quick";
  startRoomId?: string;
  /** A link or text that holds the token of an invite. */
  startInvite?: string;
  /** Of the user's finds: the new room is proposed from it. */
  startTag?: string;
  onBack: () => void;
  onOpenFind?: (findId: string) => void;
  /** Hears whether the app's place bar may show. */
  onChrome?: (visible: boolean) => void;
}

/** Not built yet. */
export function RoomsScreen(_: RoomsScreenProps) {
  return null;
}
