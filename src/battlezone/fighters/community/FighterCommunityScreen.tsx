import type { Community, NewCommunityPost } from "../../core/fighters-client";
import { UnbuiltPart } from "../../core/home/UnbuiltPart";
import type { ReactionKind } from "../../core/reactions";

export interface FighterCommunityProps {
  community: Community;
  /** The user is a verified fighter: they challenge others, and don't follow them. */
  isFighter: boolean;
  /** "" for none. */
  error: string;
  /** "post", "react", "join", "leave", or the fighter's id while following; "" for nothing. */
  busy: string;
  onBack: () => void;
  onFollow: () => void;
  /** Left out for the user's own community, as is `onLeave`. */
  onJoin?: () => void;
  onLeave?: () => void;
  /** Answer how many came. */
  onLoadOlder: () => Promise<number>;
  onLoadMembers: () => Promise<number>;
  /** Fails when the post wasn't taken. */
  onSend: (post: NewCommunityPost) => Promise<void>;
  onReact: (postId: number, kind: ReactionKind) => void;
}

/** Who has gathered around a fighter, and what is said there. */
export const FighterCommunityScreen = ({ community, onBack }: FighterCommunityProps) => (
  <UnbuiltPart name={community.name} onClose={onBack} />
);
