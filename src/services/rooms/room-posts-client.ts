/*
 * Lists, makes and deletes posts and comments, and lets the user like, save, report and block.
 * Only listing and creating posts need the room's id; after that a post or comment is reached by
 * its own id. Lists come in pages, and each takes the cursor of the page before.
 */
import { askFinds } from "../finds/ask-finds";
import { readSingleFind } from "../finds/find";
import { path, query } from "../http/path";
import { count, flag, id, nothing, optional, pageOf, recordReader } from "../http/record-reader";
import type { Session } from "../http/session";
import { ROOMS, readRoomComment, readRoomPost } from "./room-records";

/**
 * fetchLastMessage relies on the default sort, as it takes the first item for the newest. To pass
 * a cursor, the sort has to be given too.
 */
export const listRoomPosts = (
  session: Session,
  roomId: string,
  sort = "new",
  before?: string | null,
) =>
  askFinds(
    session,
    "GET",
    path`${ROOMS}/${roomId}/posts${query({ sort, before })}`,
    pageOf(readRoomPost),
  );

/** Of what was said. It counts as said also when the server doesn't name it. */
const readSaid = optional(recordReader({ id }));

/** Says something, or shares a find. */
export const createRoomPost = (
  session: Session,
  roomId: string,
  post: { text: string } | { find_id: string },
) => askFinds(session, "POST", path`${ROOMS}/${roomId}/posts`, readSaid, { body: post });

/**
 * Names no room, so a post can be reached from places that know only its id.
 */
const postPath = (postId: string) => path`${ROOMS}/posts/${postId}`;

export const deleteRoomPost = (session: Session, postId: string) =>
  askFinds(session, "DELETE", postPath(postId), nothing);

/**
 * Liking and unliking both answer the new state and count, so a caller can show these instead of
 * counting for itself.
 */
const readLikes = recordReader({ liked: flag, like_count: count });

export const likeRoomPost = (session: Session, postId: string) =>
  askFinds(session, "POST", path`${postPath(postId)}/like`, readLikes);

/**
 * The same address as for liking; only the method tells them apart.
 */
export const unlikeRoomPost = (session: Session, postId: string) =>
  askFinds(session, "DELETE", path`${postPath(postId)}/like`, readLikes);

/** Copies the post's find into the user's library; gives the copy. */
export const saveRoomPost = (session: Session, postId: string) =>
  askFinds(session, "POST", path`${postPath(postId)}/save`, readSingleFind);

/**
 * The first item of the first page is what fetchLastMessage takes for the latest reply.
 */
export const listRoomComments = (session: Session, postId: string, before?: string | null) =>
  askFinds(
    session,
    "GET",
    path`${postPath(postId)}/comments${query({ before })}`,
    pageOf(readRoomComment),
  );

/**
 * May give no id, as for a post; list the comments to get the new one for certain.
 */
export const createRoomComment = (session: Session, postId: string, text: string) =>
  askFinds(session, "POST", path`${postPath(postId)}/comments`, readSaid, { body: { text } });

/**
 * Goes by the comment's id alone, without the post that the other comment calls need.
 */
export const deleteRoomComment = (session: Session, commentId: string) =>
  askFinds(session, "DELETE", path`${ROOMS}/comments/${commentId}`, nothing);

/**
 * Posts and comments share this one address, so the kind has to be sent along to tell whose id it
 * is.
 */
export const reportRoomTarget = (
  session: Session,
  targetKind: "post" | "comment",
  targetId: string,
) =>
  askFinds(session, "POST", path`${ROOMS}/reports`, nothing, {
    body: { target_kind: targetKind, target_id: targetId },
  });

/** Hides somebody's posts from the user, in every room. */
export const blockRoomUser = (session: Session, userId: string) =>
  askFinds(session, "POST", path`${ROOMS}/blocks`, nothing, { body: { user_id: userId } });
