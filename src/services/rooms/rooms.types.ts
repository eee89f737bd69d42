/** What the server says of rooms. */

/** A room as lists, previews and invites show it. */
export interface RoomListItem {
  id: string;
  name: string;
  description: string;
  cover_image_url: string;
  member_count: number;
  owner_name: string;
  /** The user's own: "owner", "admin", "member", or blank before joining. */
  role: string;
  is_public: boolean;
  /** What has come since the user last looked. */
  unseen_count: number;
  /** The newest message; for a special post its whole JSON text. */
  latest_line: string;
  /** How many finds are shared in it. */
  child_count: number;
}

/** The whole room; every change of a room answers it anew. */
export interface RoomDetail {
  id: string;
  name: string;
  description: string;
  role: string;
  muted: boolean;
  is_public: boolean;
  member_count: number;
  post_count?: number;
  /** The first page of them. */
  members: RoomMember[];
  invites: { id: string; revoked: boolean }[];
  collections: RoomCollection[];
}

export interface RoomMember {
  user_id: string;
  name: string;
  role: string;
  is_friend: boolean;
}

export interface RoomCollection {
  id: string;
  name: string;
  item_count?: number;
  items: RoomCollectionItem[];
  /** What it was made of when the room was created. */
  source_shelf: string;
  source_topic: string;
}

export interface RoomCollectionItem {
  id: string;
  find_id: string;
  title: string;
  category: string;
  summary: string;
  image_url: string;
}

export interface RoomPost {
  id: string;
  author_id: string;
  author_name: string;
  /** Text, or the recording of a private zone as JSON. */
  body?: string;
  /** The find that the post shares. */
  save?: {
    id: string;
    title: string;
    image_url: string;
    topic: string;
    summary: string;
    category: string;
  };
  mine: boolean;
  liked: boolean;
  like_count?: number;
  comment_count: number;
  created_at: string;
}

export interface RoomComment {
  id: string;
  author_id: string;
  author_name: string;
  body: string;
  save?: { title: string };
  mine: boolean;
  created_at: string;
}

/** A find that was lately shared into one of the user's rooms. */
export interface RecentRoomShare {
  id: string;
  room_id: string;
  room_name: string;
  save: { id: string; title: string; image_url: string };
  created_at: string;
}

export interface RoomNotice {
  id: string;
  room_id: string;
  room_name: string;
  /** "report", "join", "live", "voice", "post", "comment", "edit", "delete", and others to come. */
  kind: string;
  read: boolean;
  created_at: string;
}

/** A friend's invite into a room, until the user accepts or declines it. */
export interface RoomFriendInvite {
  id: string;
  room_id: string;
  room_name: string;
  inviter_name: string;
  created_at: string;
}
