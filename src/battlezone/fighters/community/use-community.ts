import { useEffect, useEffectEvent, useState } from "react";
import { announce } from "../../../platform/announce";
import { moveOn } from "../../../platform/moved-on";
import { createStore, useStore } from "../../../platform/store";
import { answerOrLook } from "../../../services/answer-or-look";
import { draftAt } from "../../../services/drafts";
import { isRefusal } from "../../../services/http/api-error";
import { failureText } from "../../../services/http/failure-text";
import type { Session } from "../../../services/http/session";
import {
  changeAnswer,
  readNow,
  reloadLists,
  type ServerKey,
  writeNow,
} from "../../../services/server-data/changes";
import { untilReached } from "../../../services/server-data/until-reached";
import { useAnswer } from "../../../services/server-data/use-answer";
import { type Saves, useSaves } from "../../../services/use-saves";
import {
  type Community,
  type Fighter,
  joinCommunity,
  leaveCommunity,
  listMembers,
  loadCommunity,
  type NewCommunityPost,
} from "../../core/clients/fighters-client";
import { setFollowing, showFighter } from "../../core/clients/use-fighter-list";
import type { ReactionKind } from "../../core/reactions";
import { communityDeeds } from "./community-deeds";
import {
  type HeldCommunity,
  held,
  showReactions,
  withMoreMembers,
  withNewest,
  withOlderPosts,
} from "./community-merge";

const NOT_OPENED = "Could not open the community";

const keyOf = ({ deviceKey }: Session, userId: string): ServerKey => [
  deviceKey,
  "community",
  userId,
];

/** Asks for a community behind the page that shows it, and shows it there. */
const readCommunity = (session: Session, userId: string): Promise<Community> =>
  readNow(keyOf(session, userId), () => loadCommunity(session, userId));

/** Joins a community, or leaves it. */
async function setMembership(session: Session, userId: string, joins: boolean): Promise<Community> {
  const key = keyOf(session, userId);
  const send = () =>
    answerOrLook(
      () => (joins ? joinCommunity : leaveCommunity)(session, userId),
      async () => {
        const now = await loadCommunity(session, userId);
        return now.you_joined === joins ? now : null;
      },
    );
  const community = await writeNow(key, send);
  // Who joins at the door has read nothing of it before.
  changeAnswer<Community>(key, (now) => (now.you_joined === joins ? now : community));
  showFighter(session, userId, { you_joined: joins });
  return community;
}

/** What is refused was offered by an old record: that is read anew. */
async function orReload<Answer>(key: ServerKey, deed: Promise<Answer>): Promise<Answer> {
  try {
    return await deed;
  } catch (failure) {
    if (isRefusal(failure)) reloadLists(key);
    throw failure;
  }
}

/** What `FighterCommunityScreen` is given, but for who looks at it and the way back. */
export type OpenedCommunity = NonNullable<ReturnType<typeof useCommunity>["opened"]>;

/**
 * The community that was opened in an area, and what the user does there. It takes its turn in the
 * area's saves, which have its errors too.
 *
 * @param isShown its page is the one that shows there
 */
export function useCommunity(session: Session, { busy, about }: Saves, isShown: boolean) {
  const [opened] = useState(() => createStore<HeldCommunity | null>(null));
  const shown = useStore(opened);
  // What goes on beside all else: nobody waits for it.
  const { save: doBeside } = useSaves();
  const community = shown?.community;

  /** Answers that come when another community is open are late. */
  const heldOf = (userId: string) => {
    const now = opened.get();
    return now?.community.user_id === userId ? now : undefined;
  };
  const change = (userId: string, next: (now: HeldCommunity) => HeldCommunity) => {
    const now = heldOf(userId);
    if (now) opened.set(next(now));
  };
  const renew = (fresh: Community) =>
    change(fresh.user_id, (now) => {
      const { you_joined, you_follow } = now.community;
      // What has failed is done by now.
      if (you_joined !== fresh.you_joined || you_follow !== fresh.you_follow) {
        about(fresh.user_id).complain("");
      }
      return withNewest(now, fresh);
    });
  /** Shows what the user has changed there. */
  function showChanged(userId: string, next: (now: Community) => Community): void {
    change(userId, (now) => ({ ...now, community: next(now.community) }));
    changeAnswer(keyOf(session, userId), next);
  }
  const deedsOf = (userId: string) =>
    communityDeeds(session, userId, {
      now: () => heldOf(userId)?.community,
      async read() {
        const now = await readCommunity(session, userId);
        renew(now);
        return now;
      },
      show: renew,
      showPost: (post) => showChanged(userId, (now) => showReactions(now, post)),
    });
  const hear = useEffectEvent((told: Community) => deedsOf(told.user_id).hear(told));
  useEffect(() => {
    if (community) hear(community);
  }, [community]);

  const userId = community?.user_id ?? "";
  // Each time that it comes into sight, it shows what others have written.
  const { answer: newest, errorBelow } = useAnswer({
    queryKey: keyOf(session, userId),
    ask: () => loadCommunity(session, userId),
    enabled: isShown && userId !== "",
    // It opens with an answer that has just come.
    staleTime: 1000,
    failed: NOT_OPENED,
  });
  const take = useEffectEvent(renew);
  useEffect(() => {
    // What the user is doing stands on what shows.
    if (newest && busy === "") take(newest);
  }, [newest, busy]);
  return {
    opened: shown && actsOn(shown),
    /** Joins the community of another fighter first. */
    open({ user_id, is_you, you_joined }: VisitedFighter, onOpened: () => void): void {
      const isWanted = moveOn();
      const { save, complain } = about(user_id);
      function enter(community: Community): void {
        complain("");
        renew(community);
        // What was known of it stays: the answer may leave out what the user has just posted.
        if (!heldOf(user_id)) opened.set(held(community));
        onOpened();
      }
      if (!is_you && !you_joined) {
        const join = () => setMembership(session, user_id, true);
        return void save("community", "Could not join the community", join, enter);
      }
      const load = () => readCommunity(session, user_id);
      const loadOrWait = () =>
        load().catch((failure) => {
          // The button can be pressed again, but needn't.
          const waiting = untilReached(load, isWanted);
          void waiting.then((late) => late && isWanted() && enter(late)).catch(() => {});
          throw failure;
        });
      void save("community", NOT_OPENED, loadOrWait, enter);
    },
  };

  function actsOn({ community, hasOlder, hasMoreMembers }: HeldCommunity) {
    const { user_id: userId, posts, members } = community;
    const deeds = deedsOf(userId);
    const key = keyOf(session, userId);
    const draftKey = [session.deviceKey, "community", userId] as const;
    const { busy, error, complain, save } = about(userId);

    const changeMembership = (part: "join" | "leave", failed: string): void =>
      void save(part, failed, () => setMembership(session, userId, part === "join"), renew);

    return {
      community,
      hasMoreMembers,
      busy,
      error,
      /** Why it couldn't be read anew, if who sees these posts or members is to know. */
      errorBelow,
      /** Where what the user writes is kept. */
      draftKey,

      onFollow: (): void =>
        void save(
          userId,
          "Could not update the follow",
          () => setFollowing(session, userId, !community.you_follow),
          ({ you_follow }) => showChanged(userId, (now) => ({ ...now, you_follow })),
        ),
      onJoin: () => changeMembership("join", "Could not join the community"),
      onLeave: () => changeMembership("leave", "Could not leave the community"),

      onSend(post: NewCommunityPost, onSent: () => void): void {
        const text = draftAt(...draftKey, "text");
        const onDone = () => {
          announce("Sent");
          onSent();
        };
        const publish = () =>
          orReload(
            key,
            writeNow(key, () => deeds.post(post, text, onDone)),
          );
        void save("post", "Could not send", () => text.send(publish, post.text));
      },
      onReact: (postId: number, kind: ReactionKind): void =>
        void doBeside(`${kind} for ${postId}`, "", async () => {
          complain("");
          try {
            const post = await orReload(key, deeds.react(postId, kind));
            showChanged(userId, (now) => showReactions(now, post));
          } catch (failure) {
            complain(failureText(failure, "Could not react"), failure);
          }
        }),

      onLoadOlder(onFailed: () => void): void {
        const [oldest] = posts;
        if (!oldest || !hasOlder) return;
        void doBeside("older posts", "", async () => {
          const page = await loadCommunity(session, userId, oldest.id).catch((failure) => {
            onFailed();
            throw failure;
          });
          change(userId, (now) => withOlderPosts(now, oldest, page.posts));
        });
      },
      onLoadMembers(): void {
        const last = members.at(-1);
        if (!last || !hasMoreMembers) return;
        void doBeside("members", "", async () => {
          const page = await listMembers(session, userId, last.id);
          change(userId, (now) => withMoreMembers(now, last, page));
        });
      },
    };
  }
}

type VisitedFighter = Pick<Fighter, "user_id" | "is_you" | "you_joined">;
