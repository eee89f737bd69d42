import { askBriefly } from "../http/ask";
import { formEncoded, path } from "../http/path";
import {
  anyRecord,
  bareList,
  count,
  flag,
  id,
  listAnswer,
  listIn,
  listOf,
  moment,
  nothing,
  recordReader,
  text,
  written,
} from "../http/record-reader";
import type { Session } from "../http/session";

/** Somebody as lists, requests, searches and profiles tell of them. */
const readPerson = recordReader({
  user_id: id,
  display_name: text,
  /** The handle without its "@". */
  username: text,
  /** "friends", "requested" (by the user), "incoming" (from them) or "none". */
  relation: text,
  /** Of the open request between the two. */
  friendship_id: written(),
  /** What came with the request. */
  note: text,
  /** In profiles alone. */
  bio: text,
});
export type FriendPerson = ReturnType<typeof readPerson>;

const readPeople = listAnswer(readPerson);

function readRequests(sent: unknown) {
  const requests = anyRecord(sent);
  const people = (way: "incoming" | "outgoing") =>
    listOf(readPerson)(listIn(requests, way, ["incoming", "outgoing", "incoming_count"]));
  return {
    incoming: people("incoming"),
    outgoing: people("outgoing"),
    incoming_count: count(requests.incoming_count),
  };
}
export type FriendRequests = ReturnType<typeof readRequests>;

const readNotice = recordReader({
  id,
  /** "request", "accept", "share", and others to come. */
  kind: text,
  actor_name: text,
  actor_id: written(),
  /** Of a whole shelf that was shared; a single find has its `find_id` instead. */
  shelf_name: text,
  find_id: written(),
  share_id: written(),
  friendship_id: written(),
  read: flag,
  created_at: moment,
});
export type FriendNotice = ReturnType<typeof readNotice>;

const FRIENDS = path`/api/v1/friends`;
const REQUESTS = path`${FRIENDS}/requests`;
const NOTICES = path`${FRIENDS}/notices`;

export const listFriends = (session: Session) => askBriefly(session, "GET", FRIENDS, readPeople);

export const listRequests = (session: Session) =>
  askBriefly(session, "GET", REQUESTS, readRequests);

/** The note may be empty. */
export const sendFriendRequest = (session: Session, request: { user_id: string; note: string }) =>
  askBriefly(session, "POST", REQUESTS, nothing, { body: request });

export const acceptFriendRequest = (session: Session, friendshipId: string) =>
  askBriefly(session, "POST", path`${REQUESTS}/${friendshipId}/accept`, nothing);

export const declineFriendRequest = (session: Session, friendshipId: string) =>
  askBriefly(session, "POST", path`${REQUESTS}/${friendshipId}/decline`, nothing);

/** By a piece of their name or handle. */
export const searchFriends = (session: Session, words: string) =>
  askBriefly(session, "GET", path`${FRIENDS}/search?q=${formEncoded(words.trim())}`, readPeople);

export const readFriendProfile = (session: Session, userId: string) =>
  askBriefly(session, "GET", path`${FRIENDS}/users/${userId}`, readPerson);

export const removeFriend = (session: Session, userId: string) =>
  askBriefly(session, "DELETE", path`${FRIENDS}/${userId}`, nothing);

export const listFriendNotices = (session: Session) =>
  askBriefly(session, "GET", NOTICES, bareList(readNotice));

/** Marks one notice read, or all of them. */
export const readFriendNotices = (session: Session, noticeId?: string) =>
  askBriefly(session, "POST", path`${NOTICES}/read`, nothing, {
    body: noticeId ? { id: noticeId } : {},
  });

/** Whatever the server keeps of how the user wants to be found. No screen shows it yet. */
export const readFriendSettings = (session: Session) =>
  askBriefly(session, "GET", path`${FRIENDS}/settings`, anyRecord);
