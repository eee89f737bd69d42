import { createDeeds } from "../../../services/deeds";
import type { draftAt } from "../../../services/drafts";
import type { Session } from "../../../services/http/session";
import {
  type Community,
  type CommunityPost,
  loadCommunity,
  type NewCommunityPost,
  postToCommunity,
  reactToPost,
} from "../../core/clients/fighters-client";
import type { ReactionKind } from "../../core/reactions";

const posts = createDeeds<Community>();
const reactions = createDeeds<Community, CommunityPost>();

/** A community as its page shows it. */
interface ShownCommunity {
  /** Undefined once another one is open. */
  now: () => Community | undefined;
  /** Asks for the newest posts, and shows them. */
  read: () => Promise<Community>;
  /** Shows them as the user has changed them. */
  show: (fresh: Community) => void;
  showPost: (post: CommunityPost) => void;
}

/** What is posted or given in a community, once each. */
export function communityDeeds(session: Session, userId: string, shown: ShownCommunity) {
  const posting = posts(session, userId);
  const reacting = reactions(session, userId);
  return {
    post(post: NewCommunityPost, draft: ReturnType<typeof draftAt>, onDone: () => void) {
      let sent = post;
      return posting.once({
        what: post,
        before: shown.now,
        // What turns out to be posted shows at once: the next post may read the same.
        async look() {
          const now = await shown.read();
          if (!now.you_joined && !now.you_can_post)
            throw new Error("Outside nothing is told of it");
          return now;
        },
        send() {
          // The text can begin with one that has turned out to be posted.
          sent = { ...post, text: draft.left() };
          return postToCommunity(session, userId, sent);
        },
        find: (now, before) => (hasPosted(now, before, sent) ? now : null),
        // Also for who has left meanwhile: it would else wait there to be sent again.
        onDone(now) {
          shown.show(now);
          draft.sent(sent.text);
          onDone();
        },
      });
    },

    /**
     * Gives a reaction, or takes it back, as the post shows it. The server turns round whatever it has: the
     * user's other phone may have given the same since.
     */
    react(postId: number, kind: ReactionKind) {
      const at = ({ posts }: Community) => posts.find(({ id }) => id === postId);
      const isMine = (post: CommunityPost | undefined) =>
        post?.reactions.some((given) => given.kind === kind && given.mine) ?? false;
      const now = shown.now();
      const gives = !isMine(now && at(now));
      const turnRound = () => reactToPost(session, userId, postId, kind);
      return reacting.once({
        what: { postId, kind, gives },
        before: shown.now,
        async look() {
          // The newest page that the post is in.
          const now = await loadCommunity(session, userId, postId + 1);
          const post = at(now);
          if (post) shown.showPost(post);
          return now;
        },
        async send() {
          const post = await turnRound();
          return isMine(post) === gives ? post : turnRound();
        },
        find(now) {
          const post = at(now);
          return post && isMine(post) === gives ? post : null;
        },
      });
    },

    /** The community as it is shown may tell of what lost its answer. */
    hear(community: Community): void {
      posting.hear(community);
      reacting.hear(community);
    },
  };
}

function hasPosted(now: Community, before: Community, post: NewCommunityPost): boolean {
  const newestId = before.posts.at(-1)?.id ?? 0;
  return now.posts.some(
    ({ id, mine, text, link_url }) =>
      id > newestId && mine && text.trim() === post.text && link_url.trim() === post.link_url,
  );
}
