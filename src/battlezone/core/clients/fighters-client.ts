import { isGone } from "../../../services/http/api-error";
import { path } from "../../../services/http/path";
import {
  id,
  listAnswer,
  listOf,
  moment,
  type Reader,
  recordReader,
  text,
} from "../../../services/http/record-reader";
import type { Session } from "../../../services/http/session";
import { isLift } from "../lifts";
import { orderedReactions, type PostReaction, type ReactionKind } from "../reactions";
import { askZone } from "./ask-zone";
import { chatQuery } from "./chat-lines";
import { set, wholeCount } from "./zone-readers";

const readClaim = recordReader({ fight_type: text, verified: set });

const readRequest = recordReader({
  id,
  user_id: id,
  name: text,
  email: text,
  occupation: text,
  location: text,
  description: text,
  /** What makes somebody a verified fighter. */
  squat_verified: set,
  /** What they say they can do. */
  fight_types: (sent) => listOf(readClaim)(sent).filter(({ fight_type }) => isLift(fight_type)),
});
/** What the user has sent to become a verified fighter. */
export type FighterRequest = ReturnType<typeof readRequest>;

const readFighter = recordReader({
  user_id: id,
  name: text,
  occupation: text,
  location: text,
  description: text,
  you_follow: set,
  /** The user is in their community. */
  you_joined: set,
  is_you: set,
  /** How many they have fought, and how much they have moved. */
  fights: wholeCount,
  squats: wholeCount,
  jacks: wholeCount,
  high_knees: wholeCount,
  lunges: wholeCount,
});
export type Fighter = ReturnType<typeof readFighter>;

const readReaction = recordReader({ kind: text, count: wholeCount, mine: set });

/** Kinds that are new to the app don't show. */
const readReactions: Reader<PostReaction[]> = (sent) =>
  orderedReactions(listOf(readReaction)(sent));

/** Ids of members and posts are numbers, which rise in time. */
const numberedId: Reader<number> = (sent) => Number(id(sent));

const readPost = recordReader({
  id: numberedId,
  text,
  posted_at: moment,
  /** "" while a recording is on its way. */
  recording_url: text,
  is_recording: set,
  link_url: text,
  image_url: text,
  author_name: text,
  mine: set,
  reactions: readReactions,
});
export type CommunityPost = ReturnType<typeof readPost>;

const readMember = recordReader({ id: numberedId, user_id: id, name: text, joined_at: text });
export type CommunityMember = ReturnType<typeof readMember>;

const readCommunity = recordReader({
  user_id: id,
  name: text,
  occupation: text,
  location: text,
  you_can_post: set,
  you_follow: set,
  you_joined: set,
  members: listOf(readMember),
  posts: listOf(readPost),
});
/** Who has gathered around a fighter, and what is said there. */
export type Community = ReturnType<typeof readCommunity>;

const FIGHTERS = path`/api/v1/battlezone/fighters`;
const REQUESTS = path`${FIGHTERS}/requests`;

/** The user's own request; null for who has never sent one. */
export const loadOwnRequest = (session: Session): Promise<FighterRequest | null> =>
  askZone(session, "GET", path`${REQUESTS}/mine/`, readRequest).catch((failure) => {
    if (isGone(failure)) return null;
    throw failure;
  });

export const sendFighterRequest = (
  session: Session,
  form: Pick<FighterRequest, "name" | "email" | "occupation" | "description">,
) => askZone(session, "POST", path`${REQUESTS}/`, readRequest, { body: form });

const STAFF_REQUESTS = path`/api/v1/ops/battlezone/fighters/requests`;

/** The session of the staff: their key in place of a device's. It opens nothing else. */
export const staffOf = ({ apiBaseUrl }: Session, staffKey: string): Session => ({
  apiBaseUrl,
  deviceKey: staffKey.trim(),
});

/** Who has claimed a lift that nobody of the staff has looked at. */
export const listWaitingRequests = (staff: Session) =>
  askZone(staff, "GET", path`${STAFF_REQUESTS}/`, listAnswer(readRequest));

export const verifyLift = (staff: Session, requestId: string, fightType: string) =>
  askZone(staff, "POST", path`${STAFF_REQUESTS}/${requestId}/verify/`, readRequest, {
    body: { fight_type: fightType },
  });

/** Everybody whose squats are verified. */
export const listFighters = (session: Session) =>
  askZone(session, "GET", path`${FIGHTERS}/`, listAnswer(readFighter));

export const followFighter = (session: Session, userId: string) =>
  askZone(session, "POST", path`${FIGHTERS}/${userId}/follow/`, readFighter, { body: {} });

export const unfollowFighter = (session: Session, userId: string) =>
  askZone(session, "POST", path`${FIGHTERS}/${userId}/unfollow/`, readFighter, { body: {} });

const communityOf = (userId: string) => path`${FIGHTERS}/${userId}/community`;

/** The newest posts, or those before one. */
export const loadCommunity = (session: Session, userId: string, before = 0) =>
  askZone(session, "GET", path`${communityOf(userId)}/${chatQuery({ before })}`, readCommunity);

export const joinCommunity = (session: Session, userId: string) =>
  askZone(session, "POST", path`${communityOf(userId)}/join/`, readCommunity, { body: {} });

export const leaveCommunity = (session: Session, userId: string) =>
  askZone(session, "POST", path`${communityOf(userId)}/leave/`, readCommunity, { body: {} });

/** The newest members, or those before one. */
export const listMembers = (session: Session, userId: string, before = 0) =>
  askZone(
    session,
    "GET",
    path`${communityOf(userId)}/members/${chatQuery({ before })}`,
    listAnswer(readMember),
  );

/** A post has at least one of them. */
export type NewCommunityPost = Pick<CommunityPost, "text" | "link_url" | "image_url">;

export const postToCommunity = (session: Session, userId: string, post: NewCommunityPost) =>
  askZone(session, "POST", path`${communityOf(userId)}/`, readCommunity, { body: post });

/** Gives a reaction, or takes it back. */
export const reactToPost = (session: Session, userId: string, postId: number, kind: ReactionKind) =>
  askZone(session, "POST", path`${communityOf(userId)}/${String(postId)}/react/`, readPost, {
    body: { kind },
  });
