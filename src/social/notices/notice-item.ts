import type { FriendNotice } from "../../services/friends/friends-client";
import type { RoomFriendInvite } from "../../services/rooms/room-records";
import { badgeLabel } from "../../words/badge-label";
import { isolated } from "../../words/isolated";
import { type RoomNews, timeOf } from "./room-news";

/** Decides what a card looks like and what can be done on it. */
type NoticeSort = "invite" | "request" | "accept" | "share" | "live" | "note";

interface NoticeWords {
  id: string;
  sort: NoticeSort;
  at: string;
  /** Of the friend or the room. */
  name: string;
  unread: number;
  /** A line of its own; may be empty. */
  detail: string;
  /** What a screen reader says. */
  label: string;
}

/** One entry of the notices, with what it tells of. */
export type NoticeItem = NoticeWords &
  (
    | { from: "invite"; invite: RoomFriendInvite }
    /** The event is told in words that follow the friend's name. */
    | { from: "friend"; notice: FriendNotice; event: string }
    | { from: "room"; news: RoomNews }
  );

const EVENTS = new Map([
  ["report", "Someone reported a post"],
  ["join", "Someone joined"],
  ["live", "New activity in this room"],
  ["voice", "New activity in this room"],
  ["post", "New message"],
  ["comment", "New message"],
  ["edit", "Edited a message"],
  ["delete", "Deleted a message"],
  // For rooms that tell of the like: what friends do is told after their names.
  ["request", "Sent you a friend request"],
  ["accept", "Accepted your friend request"],
  ["share", "Sent you a save"],
]);

const plain = (kind: string) => kind.trim().toLowerCase();

const eventOf = (kind: string) => EVENTS.get(plain(kind)) ?? (kind.trim() || "Update");

const sortOf = (kind: string): NoticeSort =>
  ["live", "voice"].includes(plain(kind)) ? "live" : "note";

/** Lines end without a full stop; three dots are none. */
const withoutStop = (line: string) => line.replace(/([^.])\.$/, "$1");

const labelOf = (name: string, unread: number, event: string) =>
  [name, unread > 0 && `${badgeLabel(unread)} new`, event].filter(Boolean).join(". ");

export function inviteItem(invite: RoomFriendInvite): NoticeItem {
  const name = invite.room_name.trim() || "Room";
  const event = `${isolated(invite.inviter_name.trim() || "A friend")} invited you`;
  return {
    id: `invite:${invite.id}`,
    sort: "invite",
    at: invite.created_at,
    name,
    unread: 1,
    detail: event,
    label: `${name}. ${event}`,
    from: "invite",
    invite,
  };
}

export function friendItem(notice: FriendNotice): NoticeItem {
  const name = notice.actor_name.trim() || "Friend";
  const unread = notice.read ? 0 : 1;
  const shelf = notice.find_id ? "" : notice.shelf_name.trim();
  const [sort, event] = friendEvent(notice.kind, shelf);
  return {
    id: `friend:${notice.id}`,
    sort,
    at: notice.created_at,
    name,
    unread,
    detail: sort === "share" ? shelf : "",
    label: labelOf(name, unread, event),
    from: "friend",
    notice,
    event,
  };
}

function friendEvent(kind: string, shelf: string): [NoticeSort, string] {
  if (kind === "request") return [kind, "sent a friend request"];
  if (kind === "accept") return [kind, "accepted your request"];
  if (kind === "share") return [kind, shelf ? "sent you a shelf" : "sent you a save"];
  return [sortOf(kind), eventOf(kind)];
}

/** The room's last line says more than that there is one. */
export function roomItem(news: RoomNews, lastLine = ""): NoticeItem {
  const { id, kind, at, name } = news;
  const unread = news.unreadIds.length;
  const detail = withoutStop(lastLine || eventOf(kind));
  return {
    id,
    sort: sortOf(kind),
    at,
    name,
    unread,
    detail,
    label: labelOf(name, unread, detail),
    from: "room",
    news,
  };
}

interface Notices {
  invites: readonly RoomFriendInvite[];
  ofFriends: readonly FriendNotice[];
  rooms: readonly RoomNews[];
}

/** All in one list, the newest first. Of one time, invites come before friends, and these before rooms. */
export function noticeItems({ invites, ofFriends, rooms }: Notices): NoticeItem[] {
  const items = [
    ...invites.map(inviteItem),
    ...ofFriends.map(friendItem),
    ...rooms.map((news) => roomItem(news)),
  ];
  return items.sort((a, b) => timeOf(b.at) - timeOf(a.at));
}

/** The id of what a friend has shared, "" where there is nothing to keep. */
export const shareOf = (item: NoticeItem): string =>
  item.from === "friend" && item.sort === "share" ? item.notice.share_id.trim() : "";
