import type { SentFind } from "../finds/find";
import { formQuery } from "../http/form-query";
import { readPagedList } from "../http/paged-list";
import { pathId } from "../http/path-id";
import type { RoomComment, RoomPost } from "./rooms.types";
import { roomsRequest } from "./rooms-request";

export const listRoomPosts = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  sort = "new",
  before?: string | null,
) =>
  readPagedList<RoomPost>(
    await roomsRequest(
      baseUrl,
      deviceKey,
      "GET",
      `/${pathId(roomId)}/posts${formQuery({ sort, before })}`,
    ),
  );

/** Says something, or shares a find. */
export const createRoomPost = async (
  baseUrl: string,
  deviceKey: string,
  roomId: string,
  post: { text: string } | { find_id: string },
) => roomsRequest<unknown>(baseUrl, deviceKey, "POST", `/${pathId(roomId)}/posts`, post);

const postPath = (postId: string) => `/posts/${pathId(postId)}`;

export const deleteRoomPost = async (baseUrl: string, deviceKey: string, postId: string) =>
  roomsRequest<unknown>(baseUrl, deviceKey, "DELETE", postPath(postId));

export type PostLikes = Required<Pick<RoomPost, "liked" | "like_count">>;

export const likeRoomPost = async (baseUrl: string, deviceKey: string, postId: string) =>
  roomsRequest<PostLikes>(baseUrl, deviceKey, "POST", `${postPath(postId)}/like`);

export const unlikeRoomPost = async (baseUrl: string, deviceKey: string, postId: string) =>
  roomsRequest<PostLikes>(baseUrl, deviceKey, "DELETE", `${postPath(postId)}/like`);

/** Copies the post's find into the user's library; gives the copy. */
export const saveRoomPost = async (baseUrl: string, deviceKey: string, postId: string) =>
  roomsRequest<SentFind>(baseUrl, deviceKey, "POST", `${postPath(postId)}/save`);

export const listRoomComments = async (
  baseUrl: string,
  deviceKey: string,
  postId: string,
  before?: string | null,
) =>
  readPagedList<RoomComment>(
    await roomsRequest(
      baseUrl,
      deviceKey,
      "GET",
      `${postPath(postId)}/comments${formQuery({ before })}`,
    ),
  );

export const createRoomComment = async (
  baseUrl: string,
  deviceKey: string,
  postId: string,
  text: string,
) => roomsRequest<unknown>(baseUrl, deviceKey, "POST", `${postPath(postId)}/comments`, { text });

export const deleteRoomComment = async (baseUrl: string, deviceKey: string, commentId: string) =>
  roomsRequest<unknown>(baseUrl, deviceKey, "DELETE", `/comments/${pathId(commentId)}`);

export const reportRoomTarget = (
  baseUrl: string,
  deviceKey: string,
  targetKind: "post" | "comment",
  targetId: string,
) =>
  roomsRequest<unknown>(baseUrl, deviceKey, "POST", "/reports", {
    target_kind: targetKind,
    target_id: targetId,
  });

/** Hides somebody's posts from the user, in every room. */
export const blockRoomUser = (baseUrl: string, deviceKey: string, userId: string) =>
  roomsRequest<unknown>(baseUrl, deviceKey, "POST", "/blocks", { user_id: userId });
