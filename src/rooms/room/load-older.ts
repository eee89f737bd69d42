import type { Save } from "../../services/use-saves";
import type { TellThread } from "../../ui/use-thread-scroll";
import type { OpenedRoom } from "./opened-room";

/** Puts a page of older posts above those that are there, if the server has more. */
export function loadOlder({ posts, loadOlderPosts }: OpenedRoom, save: Save, tell: TellThread) {
  if (posts.get().next_cursor === null) return;
  const load = async () => {
    try {
      return await loadOlderPosts();
    } catch (failure) {
      tell({ kind: "older posts failed" });
      throw failure;
    }
  };
  void save("older posts", "Could not load earlier messages", load, (wereAny) => {
    if (wereAny) tell({ kind: "older posts added" });
  });
}
