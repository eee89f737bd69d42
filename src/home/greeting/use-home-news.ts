import { useRooms } from "../../rooms/use-rooms";
import { usePulse } from "../../services/account/use-pulse";
import { listRequests } from "../../services/friends/friends-client";
import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";
import { countUnread, useNotices } from "../../social/notices/use-notices";
import { roomWithNews, shownRooms } from "../rails/room-cards";

/** What waits for the user. It is asked for at each opening, and shows as last known meanwhile. */
export function useHomeNews(session: Session, withFriends: boolean) {
  const notices = useNotices(session);
  const requests = useAnswer({
    queryKey: [session.deviceKey, "friend requests"],
    ask: () => listRequests(session),
    enabled: withFriends,
    failed: "Could not load friend requests",
  });
  const pulse = usePulse(session);
  return {
    highlight: roomWithNews(shownRooms(useRooms(session).items)),
    unread: countUnread(notices),
    friendRequests: requests.answer?.incoming_count ?? 0,
    pulse: pulse.answer?.balance,
    reload() {
      for (const list of Object.values(notices)) void list.reload();
      void pulse.reload();
      if (withFriends) void requests.reload();
    },
  };
}
