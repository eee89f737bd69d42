import { useLayoutEffect, useMemo, useRef, useState } from "react";
import { moveOn } from "../../platform/moved-on";
import { useSteady } from "../../platform/steady";
import { useStore } from "../../platform/store";
import { useDraft, useOnItsWay } from "../../services/drafts";
import { createRoomComment, listRoomComments } from "../../services/rooms/room-posts-client";
import type { RoomPost } from "../../services/rooms/room-records";
import { withSaid } from "../../services/sayings";
import { usePages } from "../../services/server-data/use-pages";
import type { OpenReplies } from "../thread/room-view.types";
import { type Hidden, withoutHidden } from "./hidden-messages";
import { newestPosts } from "./newest-posts";
import { messageOnItsWay, ownMessage } from "./own-message";
import type { RoomTools } from "./room-tools";
import { replySayings, says } from "./sayings";

const FAILED = "Could not load replies";

/** The replies to the one post whose replies are open, and the user's own. */
export function useReplies(tools: RoomTools, posts: readonly RoomPost[], hidden: Hidden) {
  const { session, opened, save, complain, tell } = tools;
  const [chosenId, setChosenId] = useState("");
  // With the post, its replies go.
  const postId = posts.some(({ id }) => id === chosenId) ? chosenId : "";
  const draft = useDraft(session.deviceKey, "reply", postId);
  const { text, isSending } = draft;
  const words = useOnItsWay(session.deviceKey, "reply", postId);
  const saying = replySayings(session, postId);
  const said = useStore(saying.said);
  const fetchPage = (before: string | null) => listRoomComments(session, postId, before);
  const pages = usePages({
    queryKey: [session.deviceKey, "replies", postId],
    enabled: postId !== "",
    fetchPage: (before) =>
      before === null
        ? saying.read(
            () => fetchPage(null),
            ({ items }) => items,
          )
        : fetchPage(before),
    failed: { first: FAILED, next: FAILED },
  });

  const ownName = [...pages.items, ...posts].find(({ mine }) => mine)?.author_name || "You";

  const ways = useSteady({
    loadMore: () => (pages.error ? pages.tryAgain() : pages.loadMore()),
    type(text: string) {
      moveOn();
      draft.type(text);
    },
    onTyping: (isTyping: boolean) => tell({ kind: "typing", isTyping }),
    send() {
      if (!draft.get().trim()) return;
      const areKnown = pages.items.length > 0 || !(pages.isFirstLoad || pages.error);
      const say = () =>
        saying.send(draft, (reply, { once }) =>
          once({
            what: reply,
            before: () => (areKnown ? pages.items : undefined),
            look: async (before = []) => (await newestPosts(before, fetchPage)).items,
            send: (text) => createRoomComment(session, postId, text),
            isIt: says(reply),
            onDone(made) {
              complain("");
              opened.changePost(postId, (post) => ({ comment_count: post.comment_count + 1 }));
              if (made) saying.add(ownMessage(made.id, { words: reply }, ownName));
              draft.sent(reply);
            },
          }),
        );
      void save(`reply ${postId}`, "Could not reply", say);
    },
  });

  const { hasMore } = pages;
  const items = useMemo(() => {
    const sent = words ? [messageOnItsWay({ words }, ownName)] : [];
    return [...sent, ...withoutHidden(withSaid(pages.items, said), hidden)];
  }, [words, ownName, pages.items, said, hidden]);
  // Older ones come above what is read, new ones above the field: that stays where it is.
  const shown = useRef({ postId, items });
  useLayoutEffect(() => {
    const before = shown.current;
    shown.current = { postId, items };
    const isOpen = before.postId === postId && (before.items.length > 0 || words !== "");
    // What has arrived stands where it was on its way.
    if (isOpen && before.items.length !== items.length)
      tell({ kind: "opened more", atEnd: before.items[0]?.id !== items[0]?.id });
  }, [tell, postId, items, words]);
  const replies = useMemo<OpenReplies | null>(
    () => (postId ? { ...ways, postId, items, hasMore, draft: text, isSending } : null),
    [ways, postId, items, hasMore, text, isSending],
  );
  return {
    replies,
    error: postId ? pages.error : "",
    toggleReplies: (id: string) => setChosenId(id === postId ? "" : id),
  };
}
