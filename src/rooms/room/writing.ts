import { useDraft } from "../../services/drafts";
import type { Find } from "../../services/finds/find";
import { createRoomPost } from "../../services/rooms/room-posts-client";
import type { Composer } from "../thread/room-view.types";
import type { RoomTools } from "./room-tools";

/** What the user is about to say in the room. */
export function useComposer(tools: RoomTools): Composer {
  const { session, roomId, save } = tools;
  const { text, type, ...draft } = useDraft(session.deviceKey, "room", roomId);
  return {
    text,
    type,
    send() {
      const message = draft.get().trim();
      if (!message) return;
      const send = async () => {
        await createRoomPost(session, roomId, { text: message });
        draft.sent(message);
      };
      void save("composer", "Could not send", send, () => showSent(tools));
    },
  };
}

/** Posts finds one after the other. The first that fails is the last. */
export function shareFinds(tools: RoomTools, finds: readonly Find[]): void {
  if (finds.length === 0) return;
  const ids = finds.map(({ id }) => id);
  const share = async () => {
    for (const find_id of ids) await createRoomPost(tools.session, tools.roomId, { find_id });
  };
  void tools.save(`share ${ids.join()}`, "Could not share", share, () => showSent(tools));
}

function showSent({ opened, tell }: RoomTools): void {
  tell({ kind: "sent" });
  // If this fails, the next poll brings what was sent.
  opened.load().catch(() => {});
}
