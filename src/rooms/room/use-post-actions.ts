import { fetchZoneReplay } from "../../battlezone/core/clients/zone-replay-client";
import { createStore, useStore } from "../../platform/store";
import { answerOrAgain, answerOrLook } from "../../services/answer-or-look";
import { makeOnce } from "../../services/finds/find-deeds";
import { orSay } from "../../services/http/server-words";
import { keptByAccount } from "../../services/kept";
import {
  blockRoomUser,
  likeRoomPost,
  reportRoomTarget,
  saveRoomPost,
  unlikeRoomPost,
} from "../../services/rooms/room-posts-client";
import type { PostActions } from "../thread/room-view.types";
import { type Hidden, NOTHING_HIDDEN } from "./hidden-messages";
import type { RoomTools } from "./room-tools";

/** A room that is opened again may be told of them for some seconds. */
const hiddenFrom = keptByAccount(() => createStore(NOTHING_HIDDEN));

/** Likes, saves, reports and blocks. What was reported or blocked stays hidden. */
export function usePostActions(
  { session, opened, save }: RoomTools,
  openFind: PostActions["openFind"],
) {
  const hiding = hiddenFrom(session);
  const hidden = useStore(hiding);

  /** Without an answer the thread tells: what somebody has reported or blocked is gone from it. */
  async function hide(id: string, ask: () => Promise<void>, next: (now: Hidden) => Hidden) {
    const setHidden = () => hiding.set(next(hiding.get()));
    const askAgain = () => answerOrAgain(() => ask().then(setHidden));
    const isPost = opened.posts.get().items.some((post) => post.id === id);
    if (!isPost) return askAgain();
    await answerOrLook(askAgain, async () => {
      if (await opened.postNow(id)) return null;
      setHidden();
      return true;
    });
  }

  const report = (kind: "post" | "comment", id: string) =>
    void save(id, "Could not report", () =>
      hide(
        id,
        () => reportRoomTarget(session, kind, id),
        (now) => ({ ...now, messageIds: [...now.messageIds, id] }),
      ),
    );

  const actions: Omit<PostActions, "toggleReplies"> = {
    openFind,
    loadReplay: (zoneId) => fetchZoneReplay(session, zoneId),
    toggleLike: ({ id, liked }) =>
      void save(
        id,
        "Could not update like",
        () =>
          answerOrLook(
            () => answerOrAgain(() => (liked ? unlikeRoomPost : likeRoomPost)(session, id)),
            async () => {
              const now = await opened.postNow(id);
              return now && now.liked !== liked ? now : null;
            },
          ),
        (likes) => opened.changePost(id, () => likes),
      ),
    save: ({ id, save: shared }) =>
      void save(
        id,
        "Could not save",
        () =>
          makeOnce(session, "save post", id, saveRoomPost, ({ title }) => title === shared?.title),
        (copy) => openFind(copy.id),
      ),
    report: ({ id }) => report("post", id),
    reportReply: ({ id }) => report("comment", id),
    block({ id, author_id, author_name }) {
      const failed = `Could not block ${author_name || "them"}`;
      const block = () =>
        hide(
          id,
          () => blockRoomUser(session, author_id),
          (now) => ({ ...now, authorIds: [...now.authorIds, author_id] }),
        );
      // Their messages may have gone from the thread before the words on it.
      void save(id, failed, () => orSay(failed, block()));
    },
  };
  return { hidden, ...actions };
}
