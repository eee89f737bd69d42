/** What the server says of rooms. */
import { path } from "../http/path";
import {
  count,
  flag,
  id,
  listOf,
  moment,
  optional,
  recordReader,
  text,
  written,
} from "../http/record-reader";

export const ROOMS = path`/api/v1/finds/rooms`;

/** A room as lists, previews and invites show it. */
export const readRoomListItem = recordReader({
  id,
  name: text,
  description: text,
  cover_image_url: text,
  member_count: count,
  owner_name: text,
  /** The user's own: "owner", "admin", "member", or blank before joining. */
  role: text,
  is_public: flag,
  /** What has come since the user last looked. */
  unseen_count: count,
  /** The newest message; for a special post its whole JSON text. */
  latest_line: text,
  /** How many finds are shared in it. */
  child_count: count,
});
export type RoomListItem = ReturnType<typeof readRoomListItem>;

export const readRoomMember = recordReader({
  user_id: id,
  name: text,
  role: text,
  is_friend: flag,
});
export type RoomMember = ReturnType<typeof readRoomMember>;

export const readCollectionItem = recordReader({
  id,
  find_id: written(),
  title: text,
  category: text,
  summary: text,
  image_url: text,
});
export type RoomCollectionItem = ReturnType<typeof readCollectionItem>;

const readCollection = recordReader({
  id,
  name: text,
  item_count: optional(count),
  items: listOf(readCollectionItem),
  /** What the finds are about that it was made of. */
  source_topic: text,
});
export type RoomCollection = ReturnType<typeof readCollection>;

/** The whole room; every change of a room answers it anew. */
export const readRoomDetail = recordReader({
  id,
  name: text,
  description: text,
  role: text,
  muted: flag,
  is_public: flag,
  member_count: count,
  post_count: optional(count),
  /** The first page of them. */
  members: listOf(readRoomMember),
  invites: listOf(recordReader({ id, revoked: flag })),
  collections: listOf(readCollection),
});
export type RoomDetail = ReturnType<typeof readRoomDetail>;

export const readRoomPost = recordReader({
  id,
  author_id: written(),
  author_name: text,
  /** Text, or the recording of a private zone as JSON. */
  body: text,
  /** The find that the post shares. */
  save: optional(
    recordReader({
      id,
      title: text,
      image_url: text,
      topic: text,
      summary: text,
      category: text,
    }),
  ),
  mine: flag,
  liked: flag,
  like_count: count,
  comment_count: count,
  created_at: moment,
});
export type RoomPost = ReturnType<typeof readRoomPost>;

export const readRoomComment = recordReader({
  id,
  author_id: written(),
  author_name: text,
  body: text,
  save: optional(recordReader({ title: text })),
  mine: flag,
  created_at: moment,
});
export type RoomComment = ReturnType<typeof readRoomComment>;

/** A find that was lately shared into one of the user's rooms. */
export const readRecentShare = recordReader({
  id,
  room_id: written(),
  room_name: text,
  save: recordReader({ id, title: text, image_url: text }),
  created_at: moment,
});
export type RecentRoomShare = ReturnType<typeof readRecentShare>;

export const readNoticeRecord = recordReader({
  id,
  room_id: written(),
  room_name: text,
  /** "report", "join", "live", "voice", "post", "comment", "edit", "delete", and others to come. */
  kind: text,
  read: flag,
  created_at: moment,
});
export type RoomNotice = ReturnType<typeof readNoticeRecord>;

/** A friend's invite into a room, until the user accepts or declines it. */
export const readFriendInvite = recordReader({
  id,
  room_id: written(),
  room_name: text,
  inviter_name: text,
  created_at: moment,
});
export type RoomFriendInvite = ReturnType<typeof readFriendInvite>;
