/*
 * Gathers what home tells as news from the rooms, notices, friend requests and pulse, each held by
 * its own hook. Only the rooms that home itself shows can become the highlight.
 */
import { useRooms } from "../../rooms/use-rooms";
import { usePulse } from "../../services/account/use-pulse";
import type { Session } from "../../services/http/session";
import { useFriendRequests } from "../../social/friends/use-friend-lists";
import { countUnread, useNotices } from "../../social/notices/use-notices";
import { roomWithNews, shownRooms } from "../rails/room-cards";

/** What waits for the user. It is asked for at each opening, and shows as last known meanwhile. */
export function useHomeNews(session: Session) {
  const notices = useNotices(session);
  const requests = useFriendRequests(session);
  const pulse = usePulse(session);
  // Friend requests count as 0 until they are known, while `pulse` stays undefined, so a reader
  // can tell an unknown balance from an empty one.
  return {
    highlight: roomWithNews(shownRooms(useRooms(session).items)),
    unread: countUnread(notices),
    friendRequests: requests.answer?.incoming_count ?? 0,
    pulse: pulse.answer?.balance,
    reload() {
      for (const list of Object.values(notices)) void list.reload();
      void pulse.reload();
      void requests.reload();
    },
  };
}
