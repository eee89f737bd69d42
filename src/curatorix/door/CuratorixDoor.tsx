import type { Session } from "../../services/http/session";
import type { ContactThread } from "../../services/writing/threads-client";
import type { WriterFace } from "../../writer/writer-face";
import type { FriendSharesProps } from "../hub/friend-shares-props";
import type { ShelfCard } from "../library/shelf-card";

export interface CuratorixDoorProps extends Session, FriendSharesProps {
  collections: readonly ShelfCard[];
  /** What couldn't be loaded or done; "" for nothing. */
  error?: string;
  /** Loads everything anew; the pull ends with it. */
  onPullRefresh: () => Promise<unknown>;
  onBack: () => void;
  onOpenAnalyzer?: () => void;
  onOpenAnalysis: (analysisId: string) => void;
  onOpenContentWriter?: () => void;
  onOpenWriterOperation?: (face: WriterFace) => void;
  onOpenWriterContact?: (thread: ContactThread) => void;
  onOpenCollections: () => void;
  onOpenCollection: (shelf: string) => void;
}

/** Not built yet. */
export const CuratorixDoor = (_: CuratorixDoorProps) => null;
