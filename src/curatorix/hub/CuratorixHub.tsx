import type { ReactNode } from "react";
import type { Find } from "../../services/finds/find";
import type { ShelfCard } from "../library/shelf-card";
import type { FriendSharesProps } from "./friend-shares-props";

export interface CuratorixHubProps extends FriendSharesProps {
  /** Finds are being chosen for a room. */
  pickActive: boolean;
  savedCount: number;
  foldersCount: number;
  busy: boolean;
  /** What couldn't be loaded or done; "" for nothing. */
  error: string;
  /** Loads everything anew; the pull ends with it. */
  onPullRefresh: () => Promise<unknown>;
  onBack: () => void;
  onOpenSearch: () => void;
  onShareLink: () => void;
  /** The newest finds. */
  recent: readonly Find[];
  shelves: readonly ShelfCard[];
  findImage: (find: Find) => string;
  findTitle: (find: Find) => string;
  onOpenFind: (findId: string) => void;
  onOpenShelf: (shelf: string) => void;
  onLongPressShelf: (shelf: string) => void;
  selectedIds: readonly string[];
  /** Ends the choosing; stands below the page. */
  importDock?: ReactNode;
  /** The sheets over the page. */
  menus?: ReactNode;
}

/** Not built yet. */
export const CuratorixHub = (_: CuratorixHubProps) => null;
