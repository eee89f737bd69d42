import type { LoadReplay } from "../../battlezone/fighters/recording/use-replay";
import type { RoomComment, RoomDetail, RoomPost } from "../../services/rooms/room-records";
import type { Thread } from "../../ui/thread/use-thread";
import type { LiveZone } from "../room/use-live-zones";

/** What can be done to posts and replies. One and the same object for as long as the room is open. */
export interface PostActions {
  toggleLike: (post: RoomPost) => void;
  /** Opens the replies to a post, or closes them; those of one post are open at a time. */
  toggleReplies: (postId: string) => void;
  /** Keeps the post's find in the user's library and opens it there. */
  save: (post: RoomPost) => void;
  openFind: (findId: string) => void;
  report: (post: RoomPost) => void;
  /** Hides the author of a post or reply. */
  block: (message: RoomPost | RoomComment) => void;
  reportReply: (reply: RoomComment) => void;
  /** For a private zone that has ended. */
  loadReplay: LoadReplay;
}

/** The replies of the one post whose replies are open. */
export interface OpenReplies {
  postId: string;
  /** The newest first, which may still be on its way. */
  items: readonly RoomComment[];
  hasMore: boolean;
  loadMore: () => void;
  draft: string;
  /** A reply is on its way, and the next one waits for it. */
  isSending: boolean;
  type: (text: string) => void;
  send: () => void;
  /** Tells whether the user types in the field: then nothing may scroll it out of sight. */
  onTyping: (isTyping: boolean) => void;
}

export interface Composer {
  text: string;
  /** A message is on its way, and the next one waits for it. */
  isSending: boolean;
  type: (text: string) => void;
  send: () => void;
}

export interface RoomViewProps {
  /** Null until it has come. */
  room: RoomDetail | null;
  /** The oldest first. */
  posts: readonly RoomPost[];
  /** Else nobody can say that there are none. */
  isKnown: boolean;
  /** What the user has sent, as long as it isn't known to be there. */
  sending: readonly RoomPost[];
  /** Of what failed last, else empty. */
  error: string;
  /** For a room that couldn't be opened. */
  onTryAgain?: () => Promise<unknown>;
  composer: Composer;
  replies: OpenReplies | null;
  actions: PostActions;
  /** Ids of posts and replies that something is done to: their own buttons take no press. */
  busyIds: ReadonlySet<string>;
  thread: Thread;
  liveZones: readonly LiveZone[];
  /** Without an id the user is about to open a new zone. */
  onOpenZone: (zoneId?: string) => void;
  onBack: () => void;
  onOpenDetails: () => void;
  onToggleMute: () => void;
  onShareFind: () => void;
}
