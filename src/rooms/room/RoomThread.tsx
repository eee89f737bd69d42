import { useMemo } from "react";
import { useSteady } from "../../platform/steady";
import { useStore } from "../../platform/store";
import type { RoomDetail } from "../../services/rooms/room-records";
import { RoomView } from "../thread/RoomView";
import type { RoomViewProps } from "../thread/room-view.types";
import { withoutHidden } from "./hidden-messages";
import type { RoomTools } from "./room-tools";
import { usePostActions } from "./use-post-actions";
import { useReplies } from "./use-replies";
import { useComposer } from "./writing";

type Ways = "onBack" | "onOpenDetails" | "onOpenZone" | "onShareFind" | "onToggleMute";

interface RoomThreadProps
  extends Pick<RoomViewProps, "thread" | "error" | "onTryAgain" | "liveZones" | Ways> {
  tools: RoomTools;
  /** Null until it has come. */
  room: RoomDetail | null;
  /** What is being saved, by its id. */
  saving: readonly string[];
  onOpenFind: (findId: string) => void;
}

/** What is said and shared in a room, and what the user does about it. */
export function RoomThread(props: RoomThreadProps) {
  const { tools, room, saving, error, onOpenFind, ...ways } = props;
  const { items } = useStore(tools.opened.posts);
  const composer = useComposer(tools);
  const { hidden, ...postActions } = usePostActions(tools, onOpenFind);
  const posts = useMemo(() => withoutHidden(items, hidden).reverse(), [items, hidden]);
  const { replies, toggleReplies, error: repliesError } = useReplies(tools, posts, hidden);
  const actions = useSteady({ ...postActions, toggleReplies });
  const busyIds = useMemo(() => new Set(saving), [saving]);

  return (
    <RoomView
      {...ways}
      title={room?.name.trim() || "Room"}
      description={room?.description ?? ""}
      memberCount={room?.member_count ?? 0}
      members={room?.members ?? []}
      isMuted={room?.muted ?? false}
      isOpening={!room}
      error={error || repliesError}
      posts={posts}
      composer={composer}
      replies={replies}
      actions={actions}
      busyIds={busyIds}
    />
  );
}
