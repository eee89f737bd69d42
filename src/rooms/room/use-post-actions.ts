import { useState } from "react";
import { fetchZoneReplay } from "../../battlezone/core/clients/zone-replay-client";
import { answerOrAgain } from "../../services/answer-or-look";
import { makeOnce } from "../../services/finds/find-deeds";
import {
  blockRoomUser,
  likeRoomPost,
  reportRoomTarget,
  saveRoomPost,
  unlikeRoomPost,
} from "../../services/rooms/room-posts-client";
import type { PostActions } from "../thread/room-view.types";
import { NOTHING_HIDDEN } from "./hidden-messages";
import type { RoomTools } from "./room-tools";

/** Likes, saves, reports and blocks. What was reported or blocked stays hidden while the room is open. */
export function usePostActions(
  { session, opened, save }: RoomTools,
  openFind: PostActions["openFind"],
) {
  const [hidden, setHidden] = useState(NOTHING_HIDDEN);
  const report = (kind: "post" | "comment", id: string) =>
    void save(
      id,
      "Could not report",
      () => answerOrAgain(() => reportRoomTarget(session, kind, id)),
      () => setHidden((now) => ({ ...now, messageIds: [...now.messageIds, id] })),
    );

  const actions: Omit<PostActions, "toggleReplies"> = {
    openFind,
    loadReplay: (zoneId) => fetchZoneReplay(session, zoneId),
    toggleLike: ({ id, liked }) =>
      void save(
        id,
        "Could not update like",
        () => answerOrAgain(() => (liked ? unlikeRoomPost : likeRoomPost)(session, id)),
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
    block: ({ id, author_id }) =>
      void save(
        id,
        "Could not block",
        () => answerOrAgain(() => blockRoomUser(session, author_id)),
        () => setHidden((now) => ({ ...now, authorIds: [...now.authorIds, author_id] })),
      ),
  };
  return { hidden, ...actions };
}
