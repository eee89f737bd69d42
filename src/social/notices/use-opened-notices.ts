import { useEffect, useMemo, useState } from "react";
import { readFriendNotices } from "../../services/friends/friends-client";
import type { Session } from "../../services/http/session";
import { readRoomNotices } from "../../services/rooms/room-notices-client";
import { untilReached } from "../../services/server-data/until-reached";
import { type NoticeItem, noticeItems } from "./notice-item";
import { groupRoomNotices } from "./room-news";
import { showRead, useNotices } from "./use-notices";

/** The notices as a list on screen. To open them is to read them all. */
export function useOpenedNotices(session: Session) {
  const areRead = useReadAll(session);
  const { ofRooms, ofFriends, invites } = useNotices(session, areRead);
  const items = useMemo(() => {
    // What home knows of them shows at once, and must not change its words a moment later.
    const asRead = <Notice extends { read: boolean }>(notices: readonly Notice[] = []) =>
      notices.map((notice) => (areRead ? notice : { ...notice, read: true }));
    return noticeItems({
      invites: invites.answer?.items ?? [],
      ofFriends: asRead(ofFriends.answer?.items),
      rooms: groupRoomNotices(asRead(ofRooms.answer?.items)),
    });
  }, [areRead, invites.answer, ofFriends.answer, ofRooms.answer]);

  const lists = [ofRooms, ofFriends, invites];
  return {
    items,
    errorBelow(shown: readonly NoticeItem[]): string {
      // Who sees what was there before needs no words about it.
      const isMissing = lists.some(
        ({ answer, errorBelow }) => (!answer || shown.length === 0) && errorBelow(shown),
      );
      return areRead && isMissing ? "Could not load your notices" : "";
    },
    isFirstLoad: items.length === 0 && (!areRead || lists.some(({ isFirstLoad }) => isFirstLoad)),
    reload: () => Promise.all(lists.map((list) => list.reload())),
  };
}

/** Marks everything read, once for each opening; tells when that is over, or has to wait for a network. */
function useReadAll({ apiBaseUrl, deviceKey }: Session): boolean {
  const [areRead, setRead] = useState(false);
  useEffect(() => {
    let isOpen = true;
    const showLists = () => setRead(true);
    void readAll({ apiBaseUrl, deviceKey }, () => isOpen, showLists).then(showLists);
    return () => {
      isOpen = false;
    };
  }, [apiBaseUrl, deviceKey]);
  return areRead;
}

/** What the server has marked counts as read everywhere, also when the user has left meanwhile. */
async function readAll(
  session: Session,
  isOpen: () => boolean,
  onMissed: () => void,
): Promise<void> {
  const readList = async (list: "of rooms" | "of friends", read: typeof readRoomNotices) => {
    const answer = await untilReached(() => read(session), isOpen, onMissed);
    if (answer !== null) showRead(session, list);
  };
  await Promise.allSettled([
    readList("of rooms", readRoomNotices),
    readList("of friends", readFriendNotices),
  ]);
}
