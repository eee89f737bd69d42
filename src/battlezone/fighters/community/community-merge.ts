import { CHAT_PAGE_SIZE, mergeById } from "../../core/chat-window";
import type { Community, CommunityMember, CommunityPost } from "../../core/clients/fighters-client";

const MEMBERS_PAGE_SIZE = 20;

/** A community that is open, as far as it was read. */
export interface HeldCommunity {
  community: Community;
  /** The server may have more posts before the first one, and more members after the last. */
  hasOlder: boolean;
  hasMoreMembers: boolean;
}

/** By its newest page alone. */
export const held = (community: Community): HeldCommunity => ({
  community,
  hasOlder: community.posts.length >= CHAT_PAGE_SIZE,
  hasMoreMembers: community.members.length >= MEMBERS_PAGE_SIZE,
});

/** With what has just come: the newest posts stand below those that are there. */
export function withNewest(now: HeldCommunity, fresh: Community): HeldCommunity {
  const { posts, members, you_joined } = now.community;
  // What was loaded before goes: somebody who has left reads no more.
  if (you_joined && !fresh.you_joined) return held(fresh);
  const newestId = posts.at(-1)?.id ?? 0;
  const next = held(fresh);
  // More was said meanwhile than the server sends: reading back must not leap over the rest.
  if (next.hasOlder && fresh.posts.every(({ id }) => id > newestId)) return next;
  const community = {
    ...fresh,
    posts: [...mergeById(posts, fresh.posts)],
    members: [...mergeById(members, fresh.members)],
  };
  return { ...now, community };
}

/**
 * With the page before `oldest`. Left and joined anew meanwhile, the community begins with another post: a page
 * from further up would leave out what lies between.
 */
export function withOlderPosts(
  now: HeldCommunity,
  oldest: CommunityPost,
  page: CommunityPost[],
): HeldCommunity {
  const { community } = now;
  if (community.posts[0]?.id !== oldest.id) return now;
  return {
    ...now,
    community: { ...community, posts: [...mergeById(community.posts, page)] },
    hasOlder: page.length >= CHAT_PAGE_SIZE,
  };
}

/** With the page behind `last`, unless others stand there by now. */
export function withMoreMembers(
  now: HeldCommunity,
  last: CommunityMember,
  page: CommunityMember[],
): HeldCommunity {
  const { community } = now;
  if (community.members.at(-1)?.id !== last.id) return now;
  return {
    ...now,
    community: { ...community, members: [...mergeById(community.members, page)] },
    hasMoreMembers: page.length >= MEMBERS_PAGE_SIZE,
  };
}

/** Shows the reactions that the server has just counted. */
export const showReactions = (
  community: Community,
  { id, reactions }: CommunityPost,
): Community => ({
  ...community,
  posts: community.posts.map((post) => (post.id === id ? { ...post, reactions } : post)),
});
