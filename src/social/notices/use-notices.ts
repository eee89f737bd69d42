import { listFriendNotices } from "../../services/friends/friends-client";
import type { Session } from "../../services/http/session";
import { listRoomFriendInvites } from "../../services/rooms/room-invites-client";
import { listRoomNotices } from "../../services/rooms/room-notices-client";
import { changeItems, type ServerKey } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";

type List = "of rooms" | "of friends" | "invites";

export const noticesKey = ({ deviceKey }: Session, list: List): ServerKey => [
  deviceKey,
  "notices",
  list,
];

/** Shows what the server has marked as read: all, unless said. */
export const showRead = (session: Session, list: List, ids?: readonly string[]): void =>
  changeItems<{ id: string; read: boolean }>(noticesKey(session, list), (notices) =>
    notices.map((notice) =>
      ids?.includes(notice.id) === false ? notice : { ...notice, read: true },
    ),
  );

/**
 * What waits for the user, as home counts it and the notices show it. One list that fails takes
 * nothing from the others. Without `canAsk` there is only what is known.
 */
export function useNotices(session: Session, canAsk = true) {
  return {
    ofRooms: useList(noticesKey(session, "of rooms"), () => listRoomNotices(session), canAsk),
    ofFriends: useList(noticesKey(session, "of friends"), () => listFriendNotices(session), canAsk),
    invites: useList(noticesKey(session, "invites"), () => listRoomFriendInvites(session), canAsk),
  };
}

const useList = <Item>(queryKey: ServerKey, list: () => Promise<Item[]>, enabled: boolean) =>
  useAnswer({
    queryKey,
    ask: async () => ({ items: await list() }),
    enabled,
    failed: "Could not load your notices",
  });

/** How much of it is new: every invite is. Nothing before it is known what has come from rooms. */
export function countUnread({ ofRooms, ofFriends, invites }: ReturnType<typeof useNotices>) {
  if (!ofRooms.answer) return 0;
  const notices = [...ofRooms.answer.items, ...(ofFriends.answer?.items ?? [])];
  return notices.filter(({ read }) => !read).length + (invites.answer?.items.length ?? 0);
}
