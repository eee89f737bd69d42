import { textOf } from "../http";
import { refuse } from "../refuse";

type Role = "owner" | "admin" | "member";

export interface Member {
  user_id: string;
  role: Role;
  muted: boolean;
  joined_at: string;
  /** What others post after this time is new to the member. */
  seen_at: string;
}

export interface Comment {
  id: string;
  author_id: string;
  text: string;
  created_at: string;
}

/** A message, or a find that its author shows. */
export interface Post extends Comment {
  find_id: string;
  liked_by: Set<string>;
  /** The latest first. */
  comments: Comment[];
}

export interface Collection {
  id: string;
  name: string;
  source_shelf: string;
  source_topic: string;
  items: { id: string; find_id: string }[];
}

interface Invite {
  id: string;
  token: string;
  expires_at: string;
  revoked: boolean;
}

export interface Room {
  id: string;
  name: string;
  description: string;
  /** The name of a picture, or "". */
  cover: string;
  is_public: boolean;
  /** One of those that new users choose from. */
  is_interest: boolean;
  members: Member[];
  /** Who was removed, and can't come back until that is taken back. */
  banned: Set<string>;
  invites: Invite[];
  collections: Collection[];
  /** The latest first. */
  posts: Post[];
  reports: { id: string; created_at: string }[];
}

export function newRoom(fields: Pick<Room, "name" | "description"> & Partial<Room>): Room {
  return {
    id: crypto.randomUUID(),
    cover: "",
    is_public: false,
    is_interest: false,
    members: [],
    banned: new Set(),
    invites: [],
    collections: [],
    posts: [],
    reports: [],
    ...fields,
  };
}

export function newMember(user_id: string, role: Role, now: string): Member {
  return { user_id, role, muted: false, joined_at: now, seen_at: now };
}

export function newComment(author_id: string, text: string, created_at: string): Comment {
  return { id: crypto.randomUUID(), author_id, text, created_at };
}

/** A post holds a text or the id of a find. */
export function newPost(comment: Comment, find_id = ""): Post {
  return { ...comment, find_id, liked_by: new Set(), comments: [] };
}

export function roomName(text: unknown): string {
  return textOf(text).trim() || refuse(400, "Name the room first.");
}

export function messageText(text: unknown): string {
  return textOf(text).trim() || refuse(400, "Write something first.");
}
