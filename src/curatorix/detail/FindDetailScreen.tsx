import type { ShelfSummary } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";

export interface FindDetailScreenProps extends Session {
  /** Another find needs another screen: give it the id as its key. */
  findId: string;
  shelves?: readonly ShelfSummary[];
  onBack: () => void;
  /** Something in the user's library has changed here. */
  onChanged: () => void;
  /** The find lies on that shelf now. */
  onMovedToShelf?: (shelf: string) => void;
  onCreateRoom?: (tag: string) => void;
}

/** Not built yet. */
export const FindDetailScreen = (_: FindDetailScreenProps) => null;
