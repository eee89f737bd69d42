import { useDraft } from "../../services/drafts";
import type { Find } from "../../services/finds/find";
import { createRoomPost } from "../../services/rooms/room-posts-client";
import type { Composer } from "../thread/room-view.types";
import type { RoomTools } from "./room-tools";
import { sayingAt } from "./say-once";

/** What the user is about to say in the room. */
export function useComposer(tools: RoomTools): Composer {
  const { session, roomId, opened, save, complain } = tools;
  const { text, type, ...draft } = useDraft(session.deviceKey, "room", roomId);
  return {
    text,
    type,
    send() {
      const message = draft.get().trim();
      if (!message) return;
      const send = () =>
        opened.saying.say({
          said: message,
          before: opened.posts.get().items,
          look: opened.postsSince,
          send: () => createRoomPost(session, roomId, { text: message }),
          onSaid() {
            draft.sent(message);
            complain("");
          },
        });
      void save("composer", "Could not send", send, () => showSent(tools));
    },
  };
}

/** Posts finds one after the other. The first that fails is the last. */
export function shareFinds(tools: RoomTools, finds: readonly Find[]): void {
  if (finds.length === 0) return;
  const { session, roomId, opened, save } = tools;
  const ids = finds.map(({ id }) => id);
  const share = async () => {
    for (const find_id of ids) {
      await sayingAt(session.deviceKey, "room", roomId, find_id).say({
        said: find_id,
        before: opened.posts.get().items,
        look: opened.postsSince,
        send: () => createRoomPost(session, roomId, { find_id }),
        onSaid() {},
      });
    }
  };
  void save(`share ${ids.join()}`, "Could not share", share, () => showSent(tools));
}

function showSent({ opened, tell }: RoomTools): void {
  tell({ kind: "sent" });
  // If this fails, the next poll brings what was sent.
  opened.load().catch(() => {});
}
