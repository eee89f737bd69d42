import type { Save } from "../../services/use-saves";
import type { OpenedRoom } from "./opened-room";

/** Puts a page of older posts above those that are there, if the server has more. */
export function loadOlder(
  { posts, loadOlderPosts }: OpenedRoom,
  save: Save,
  onFailed: () => void,
): void {
  const before = posts.get().next_cursor;
  if (before === null) return;
  const load = () =>
    loadOlderPosts(before).catch((failure: unknown) => {
      onFailed();
      throw failure;
    });
  void save("older posts", "Could not load earlier messages", load);
}
