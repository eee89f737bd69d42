import { fetchPulse } from "../../services/account/balance-client";
import type { Session } from "../../services/http/session";
import { listRoomFriendInvites } from "../../services/rooms/room-invites-client";
import { listRoomNotices } from "../../services/rooms/room-notices-client";
import { useAnswer } from "../../services/server-data/use-answer";
import { listFriendNotices, listRequests } from "../../social/friends-client";

/** What waits for the user. It is asked for at each opening, and shows as last known meanwhile. */
export function useHomeNews(session: Session, withFriends: boolean) {
  const unread = useAnswer({
    queryKey: [session.deviceKey, "home", "unread"],
    ask: () => countUnread(session),
    refetchOnWindowFocus: true,
    failed: "Could not load your notices",
  });
  const requests = useAnswer({
    queryKey: [session.deviceKey, "friend requests"],
    ask: () => listRequests(session),
    enabled: withFriends,
    failed: "Could not load friend requests",
  });
  const pulse = useAnswer({
    queryKey: [session.deviceKey, "pulse"],
    ask: () => fetchPulse(session),
    failed: "Could not load your pulse",
  });
  return {
    unread: unread.answer ?? 0,
    friendRequests: requests.answer?.incoming_count ?? 0,
    pulse: pulse.answer?.balance,
    reload() {
      void unread.reload();
      void pulse.reload();
      if (withFriends) void requests.reload();
    },
  };
}

async function countUnread(session: Session): Promise<number> {
  const none = () => [];
  const [ofRooms, ofFriends, invites] = await Promise.all([
    listRoomNotices(session),
    listFriendNotices(session).catch(none),
    listRoomFriendInvites(session).catch(none),
  ]);
  return [...ofRooms, ...ofFriends].filter(({ read }) => !read).length + invites.length;
}
