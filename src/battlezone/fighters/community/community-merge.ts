import { mergeById } from "../../core/chat-window";
import type { Community, CommunityMember, CommunityPost } from "../../core/clients/fighters-client";

/** A community with what has just come; pages that were loaded before stay. */
export const mergeCommunity = (held: Community, fresh: Community): Community => ({
  ...fresh,
  posts: [...mergeById(held.posts, fresh.posts)],
  members: [...mergeById(held.members, fresh.members)],
});

export const addOlderPosts = (community: Community, page: CommunityPost[]): Community => ({
  ...community,
  posts: [...mergeById(community.posts, page)],
});

export const addMembers = (community: Community, page: CommunityMember[]): Community => ({
  ...community,
  members: [...mergeById(community.members, page)],
});

/** Shows the reactions that the server has just counted. */
export const showReactions = (
  community: Community,
  { id, reactions }: CommunityPost,
): Community => ({
  ...community,
  posts: community.posts.map((post) => (post.id === id ? { ...post, reactions } : post)),
});
