import { moveOn } from "../../platform/moved-on";
import { useDraft } from "../../services/drafts";
import type { Find } from "../../services/finds/find";
import { createRoomPost } from "../../services/rooms/room-posts-client";
import type { Composer } from "../thread/room-view.types";
import { ownMessage, type Said } from "./own-message";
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
      moveOn();
      draft.type(text);
    },
    isSending: draft.isSending,
    send() {
      if (!draft.get().trim()) return;
      const send = () =>
        opened.saying.send(draft, (words) =>
          say(tools, { words }, () => {
            draft.sent(words);
            complain("");
          }),
        );
      void save("composer", "Could not send", send, () => readOn(tools));
    },
  };
}

/** Posts finds one after the other. The first that fails is the last. */
export function shareFinds(tools: RoomTools, finds: readonly Find[]): void {
  if (finds.length === 0) return;
  const { sharing } = tools.opened;
  const settle = (settled: readonly Find[]) =>
    sharing.set(sharing.get().filter((find) => !settled.includes(find)));
  const share = async () => {
    sharing.set([...sharing.get(), ...finds]);
    try {
      for (const find of finds) {
        await say(tools, { find }, () => {
          settle([find]);
          // Whatever was said of a failure: now all of them are there.
          if (find === finds.at(-1)) tools.complain("");
        });
      }
    } finally {
      settle(finds);
    }
  };
  const ids = finds.map(({ id }) => id);
  void tools.save(`share ${ids.join()}`, "Could not share", share, () => readOn(tools));
}

/** Says it once. `onSaid` hears of that as it begins to stand in the thread. */
async function say(tools: RoomTools, said: Said, onSaid: () => void): Promise<void> {
  const { session, roomId, opened } = tools;
  const name = "find" in said ? said.find.id : said.words;
  await opened.saying.of(name).once({
    what: "find" in said ? { find_id: name } : { text: name },
    before: () => opened.posts.get().items,
    look: opened.postsSince,
    send: (post) => createRoomPost(session, roomId, post),
    isIt: says(name),
    onDone(post) {
      if (post) opened.saying.add(ownMessage(post.id, said));
      onSaid();
    },
  });
}

/** Shows what others have said meanwhile. If this fails, the next poll brings it. */
function readOn({ opened }: RoomTools): void {
  opened.loadNewPosts().catch(() => {});
}
