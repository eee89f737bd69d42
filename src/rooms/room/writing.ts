import { turn } from "../../platform/turns";
import { useDraft } from "../../services/drafts";
import type { Find } from "../../services/finds/find";
import { createRoomPost } from "../../services/rooms/room-posts-client";
import type { Composer } from "../thread/room-view.types";
import type { RoomTools } from "./room-tools";
import { says } from "./sayings";

/** What the user is about to say in the room. */
export function useComposer(tools: RoomTools): Composer {
  const { session, roomId, opened, save, complain } = tools;
  const draft = useDraft(session.deviceKey, "room", roomId);
  return {
    text: draft.text,
    type(text) {
      // A find that was saved before doesn't open over who writes.
      turn();
      draft.type(text);
    },
    isSending: draft.isSending,
    send() {
      if (!draft.get().trim()) return;
      const send = () =>
        opened.saying.send(draft, (message, saying) =>
          saying.once({
            what: { text: message },
            before: () => opened.posts.get().items,
            look: opened.postsSince,
            send: (post) => createRoomPost(session, roomId, post),
            isIt: says(message),
            onDone() {
              draft.sent(message);
              complain("");
            },
          }),
        );
      void save("composer", "Could not send", send, () => showSent(tools));
    },
  };
}

/** Posts finds one after the other. The first that fails is the last. */
export function shareFinds(tools: RoomTools, finds: readonly Find[]): void {
  if (finds.length === 0) return;
  const { session, roomId, opened, save, complain } = tools;
  const ids = finds.map(({ id }) => id);
  const share = async () => {
    for (const find_id of ids) {
      await opened.saying.of(find_id).once({
        what: { find_id },
        before: () => opened.posts.get().items,
        look: opened.postsSince,
        send: (post) => createRoomPost(session, roomId, post),
        isIt: says(find_id),
        // Whatever was said of a failure: now all of them are there.
        onDone: () => find_id === ids.at(-1) && complain(""),
      });
    }
  };
  void save(`share ${ids.join()}`, "Could not share", share, () => showSent(tools));
}

function showSent({ opened, tell }: RoomTools): void {
  tell({ kind: "sent" });
  // If this fails, the next poll brings what was sent.
  opened.loadNewPosts().catch(() => {});
}
