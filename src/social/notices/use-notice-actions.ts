/*
 * Turns presses on a notice's buttons into server calls, changes to the lists of notices and moves
 * to other screens. Work that a button waits for goes through `save` under the item's id, and
 * `stateOf` finds that id again to show the entry as busy. The server is asked first and the shown
 * list changes after it, so a call that fails leaves the entry as it was. Opening anything but an
 * invite is the exception to the waiting: it moves on while the notice is still being marked.
 */
import { useState } from "react";
import { useSteady } from "../../platform/steady";
import { answerShareOnce } from "../../services/finds/find-deeds";
import { type FriendNotice, readFriendNotices } from "../../services/friends/friends-client";
import type { Session } from "../../services/http/session";
import { joinOnce } from "../../services/rooms/join-once";
import {
  acceptRoomFriendInvite,
  declineRoomFriendInvite,
} from "../../services/rooms/room-invites-client";
import { readRoomNotices } from "../../services/rooms/room-notices-client";
import type { RoomFriendInvite } from "../../services/rooms/room-records";
import { removeItem } from "../../services/server-data/changes";
import { tellDone } from "../../services/tell-done";
import { useSaves } from "../../services/use-saves";
import { type NoticeItem, shareOf } from "./notice-item";
import { noticesKey, showRead } from "./use-notices";

/** Where notices lead. */
export interface NoticeWays {
  onOpenRoom: (roomId: string) => void;
  onOpenFriends: (tab: "friends" | "requests") => void;
  onOpenFriendProfile: (userId: string) => void;
  onOpenFind: (findId: string) => void;
  onOpenCuratorix: () => void;
}

/**
 * What the buttons of the notices do. Failures have no words here: what didn't work is still there to
 * be done.
 */
export function useNoticeActions(session: Session, ways: NoticeWays) {
  const { saving, save } = useSaves();
  const [keptIds, setKeptIds] = useState<readonly string[]>([]);

  /** It goes at once, and home doesn't count it any more. */
  const removeInvite = ({ id }: RoomFriendInvite) => removeItem(noticesKey(session, "invites"), id);

  // The invite is removed only once the join has resolved. If that throws, the removal is skipped
  // and the invite can be pressed again.
  const accept = async (invite: RoomFriendInvite) => {
    await joinOnce(session, invite.room_id, () => acceptRoomFriendInvite(session, invite.id));
    removeInvite(invite);
  };

  const decline = async (invite: RoomFriendInvite) => {
    await declineRoomFriendInvite(session, invite.id);
    removeInvite(invite);
  };

  // The share is answered before anything is shown as kept. Marking it read comes last, so a
  // failure there doesn't take "kept" away again.
  const keep = async (item: NoticeItem) => {
    const shareId = shareOf(item);
    await answerShareOnce(session, shareId, "keep");
    // Adds to the latest ids, not to those of the render that started this: two shares can be kept
    // at the same time.
    setKeptIds((ids) => [...ids, shareId]);
    await markRead(session, item);
  };

  return {
    /** What the buttons of one entry are busy with, or have done. */
    stateOf(item: NoticeItem): NoticeState | undefined {
      // Tested before `saving`, because the id is already in `keptIds` while `keep` still waits
      // for `markRead`.
      if (keptIds.includes(shareOf(item))) return "kept";
      return saving.includes(item.id) ? "busy" : undefined;
    },

    buttons: useSteady({
      async onOpen(item: NoticeItem): Promise<boolean> {
        if (item.from === "invite") {
          // A blank room id becomes "", and then `enter` opens nothing.
          const roomId = item.invite.room_id.trim();
          // Not over what the user does by then, should the server be slow.
          const enter = () => roomId && ways.onOpenRoom(roomId);
          return save(item.id, "", () => accept(item.invite), enter);
        }
        // Not awaited, so a slow server doesn't hold up the navigation. The empty catch keeps a
        // failed call from becoming an unhandled rejection.
        void markRead(session, item).catch(() => {});
        if (item.from === "friend") openFriendNotice(item.notice, ways);
        else if (item.news.roomId) ways.onOpenRoom(item.news.roomId);
        return false;
      },

      onLater(item: NoticeItem): Promise<boolean> {
        // An invite is declined for good, and returns before the message. For the rest, the
        // message appears only if marking as read has worked.
        const putOff = async () => {
          if (item.from === "invite") return decline(item.invite);
          await markRead(session, item);
          tellDone(session, "It waits for you in Friends");
        };
        return save(item.id, "", putOff);
      },

      onKeep(item: NoticeItem): void {
        // A share that is already kept isn't answered a second time.
        if (!keptIds.includes(shareOf(item))) void save(item.id, "", () => keep(item));
      },
    }),
  };
}

export type NoticeState = "busy" | "kept";

function openFriendNotice({ kind, actor_id, find_id }: FriendNotice, ways: NoticeWays): void {
  // The order matters: an "accept" with a blank actor falls through to the friends tab, as does
  // any unknown kind. Only a "share" gets to the last two lines, where the find's id decides.
  if (kind === "request") ways.onOpenFriends("requests");
  else if (kind === "accept" && actor_id.trim()) ways.onOpenFriendProfile(actor_id.trim());
  else if (kind !== "share") ways.onOpenFriends("friends");
  else if (find_id) ways.onOpenFind(find_id);
  else ways.onOpenCuratorix();
}

/** Only what has come since the notices were opened is still unread. */
async function markRead(session: Session, item: NoticeItem): Promise<void> {
  if (item.unread === 0 || item.from === "invite") return;
  if (item.from === "friend") {
    const { id } = item.notice;
    await readFriendNotices(session, id);
    return showRead(session, "of friends", [id]);
  }
  const { unreadIds } = item.news;
  // One call for each unread notice of the room. If one of them rejects, `showRead` isn't reached
  // and the whole entry stays unread here.
  await Promise.all(unreadIds.map((id) => readRoomNotices(session, id)));
  showRead(session, "of rooms", unreadIds);
}
