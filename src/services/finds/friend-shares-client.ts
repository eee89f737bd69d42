import { encoded, path } from "../http/path";
import { bareList, id, nothing, oneOf, recordReader, text, written } from "../http/record-reader";
import type { Session } from "../http/session";
import { askFinds } from "./ask-finds";
import { readSingleFind } from "./find";

/** A find or a whole shelf that a friend sent, until the user keeps or declines it. */
const readFriendShare = recordReader({
  id,
  kind: oneOf("find", "shelf"),
  shelf_name: text,
  find_id: written(),
  find_title: text,
  sharer_name: text,
});
export type FriendShare = ReturnType<typeof readFriendShare>;

/** The friend, and what to share with them. */
type NewFriendShare = { user_id: string } & (
  | { find_id: string; shelf_name?: undefined }
  | { shelf_name: string; find_id?: undefined }
);

const SHARES = path`/api/v1/finds/friend-shares`;
const sharePath = (shareId: string) => path`${SHARES}/${encoded(shareId)}`;

export const listFriendShares = (session: Session) =>
  askFinds(session, "GET", SHARES, bareList(readFriendShare));

export const createFriendShare = (session: Session, share: NewFriendShare) =>
  askFinds(session, "POST", SHARES, nothing, { body: share });

/** Copies what was shared into the user's library. */
export const keepFriendShare = (session: Session, shareId: string) =>
  askFinds(session, "POST", path`${sharePath(shareId)}/keep`, nothing);

export const declineFriendShare = (session: Session, shareId: string) =>
  askFinds(session, "POST", path`${sharePath(shareId)}/decline`, nothing);

export const listFriendShareFinds = (session: Session, shareId: string) =>
  askFinds(session, "GET", path`${sharePath(shareId)}/finds`, bareList(readSingleFind));
