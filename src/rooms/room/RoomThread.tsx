import { useMemo } from "react";
import { useSteady } from "../../platform/steady";
import { useStore } from "../../platform/store";
import { useOnItsWay } from "../../services/drafts";
import type { RoomPost } from "../../services/rooms/room-records";
import { parseZoneRecording } from "../../services/rooms/zone-recording";
import { withSaid } from "../../services/sayings";
import { useTalkAnnounced } from "../../ui/use-announced";
import { RoomView } from "../thread/RoomView";
import type { RoomViewProps } from "../thread/room-view.types";
import { withoutHidden } from "./hidden-messages";
import { messageOnItsWay } from "./own-message";
import type { RoomTools } from "./room-tools";
import { usePostActions } from "./use-post-actions";
import { useReplies } from "./use-replies";
import { useComposer } from "./writing";

type Ways = "onBack" | "onOpenDetails" | "onOpenZone" | "onShareFind" | "onToggleMute";

interface RoomThreadProps
  extends Pick<RoomViewProps, "room" | "thread" | "error" | "onTryAgain" | "liveZones" | Ways> {
  tools: RoomTools;
  /** Why newer posts can't be read, if who sees these is to know; else "". */
  errorBelow: (shown: readonly RoomPost[]) => string;
  /** What is being saved, by its id. */
  saving: readonly string[];
  onOpenFind: (findId: string) => void;
}

/** What is said and shared in a room, and what the user does about it. */
export function RoomThread(props: RoomThreadProps) {
  const { tools, room, saving, error, errorBelow, onOpenFind, ...ways } = props;
  const { session, roomId, opened } = tools;
  const { items } = useStore(opened.posts);
  const said = useStore(opened.saying.said);
  const sharing = useStore(opened.sharing);
  const words = useOnItsWay(session.deviceKey, "room", roomId);
  const composer = useComposer(tools);
  const { hidden, ...postActions } = usePostActions(tools, onOpenFind);
  const posts = useMemo(
    () => withoutHidden(withSaid(items, said), hidden).reverse(),
    [items, said, hidden],
  );
  const sending = useMemo(() => {
    const finds = sharing.map((find) => messageOnItsWay({ find }));
    return words ? [...finds, messageOnItsWay({ words })] : finds;
  }, [sharing, words]);
  useTalkAnnounced(room && posts, postWords);
  const { replies, toggleReplies, error: repliesError } = useReplies(tools, posts, hidden);
  const actions = useSteady({ ...postActions, toggleReplies });
  const busyIds = useMemo(() => new Set(saving), [saving]);
  const unread = room ? errorBelow(posts) : "";

  return (
    <RoomView
      {...ways}
      room={room}
      error={error || unread || repliesError}
      posts={posts}
      isKnown={unread === ""}
      sending={sending}
      composer={composer}
      replies={replies}
      actions={actions}
      busyIds={busyIds}
    />
  );
}

/** What a screen reader says of a post as it comes. */
function postWords({ mine, author_name, body, save }: RoomPost): string {
  if (mine) return "";
  const text = parseZoneRecording(body.trim()) ? "" : body.trim();
  return [author_name || "Member", text, save?.title.trim()].filter(Boolean).join(". ");
}
