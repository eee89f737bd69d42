import type { FriendShare } from "../../services/finds/friend-shares-client";

/** What friends have sent, and what the user does with it. */
export interface FriendSharesProps {
  friendShares?: readonly FriendShare[];
  /** Several can be at it at a time. */
  isKeepingShare?: (shareId: string) => boolean;
  isDecliningShare?: (shareId: string) => boolean;
  onOpenFriendShare?: (share: FriendShare) => void;
  onKeepFriendShare?: (shareId: string) => Promise<boolean>;
  onDeclineFriendShare?: (shareId: string) => Promise<boolean>;
}
