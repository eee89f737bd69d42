import { readList } from "../http/paged-list";
import { encodedPathId } from "../http/path-id";
import type { SentFind } from "./find";
import { findsRequest } from "./finds-request";

/** A find or a whole shelf that a friend sent, until the user keeps or declines it. */
export interface FriendShare {
  id: string;
  kind: "shelf" | "find";
  shelf_name: string;
  find_id: string;
  find_title: string;
  sharer_name: string;
}

/** The friend, and what to share with them. */
export type NewFriendShare = { user_id: string } & (
  | { find_id: string; shelf_name?: undefined }
  | { shelf_name: string; find_id?: undefined }
);

export const listFriendShares = async (baseUrl: string, deviceKey: string) =>
  readList<FriendShare>(await findsRequest(baseUrl, deviceKey, "GET", "/friend-shares"));

export const createFriendShare = (baseUrl: string, deviceKey: string, share: NewFriendShare) =>
  findsRequest<unknown>(baseUrl, deviceKey, "POST", "/friend-shares", share);

/** Copies what was shared into the user's library. */
export const keepFriendShare = async (baseUrl: string, deviceKey: string, shareId: string) =>
  findsRequest<unknown>(baseUrl, deviceKey, "POST", `${sharePath(shareId)}/keep`);

export const declineFriendShare = async (baseUrl: string, deviceKey: string, shareId: string) =>
  findsRequest<unknown>(baseUrl, deviceKey, "POST", `${sharePath(shareId)}/decline`);

export const listFriendShareFinds = async (baseUrl: string, deviceKey: string, shareId: string) =>
  readList<SentFind>(await findsRequest(baseUrl, deviceKey, "GET", `${sharePath(shareId)}/finds`));

const sharePath = (shareId: string) => `/friend-shares/${encodedPathId(shareId)}`;
