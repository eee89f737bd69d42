import type { FriendShare } from "../../services/finds/friend-shares-client";

/** What friends have sent, and what the user does with it. */
export interface FriendSharesProps {
  friendShares?: readonly FriendShare[];
  /** The one that is being kept or declined. */
  keepingShareId?: string | null;
  decliningShareId?: string | null;
  onOpenFriendShare?: (share: FriendShare) => void;
  onKeepFriendShare?: (shareId: string) => void;
  onDeclineFriendShare?: (shareId: string) => void;
}
