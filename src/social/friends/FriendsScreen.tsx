import type { Session } from "../../services/http/session";

export interface FriendsScreenProps extends Session {
  startTab?: "friends" | "search" | "requests";
  /** Whose profile opens at once. */
  startUserId?: string;
  onBack: () => void;
}

/** Not built yet. */
export function FriendsScreen(_: FriendsScreenProps) {
  return null;
}
