import type { RoomPost } from "../../services/rooms/room-records";

const NEW_MS = 48 * 60 * 60 * 1000;

interface SharedFind {
  postId: string;
  findId: string;
  title: string;
  cover?: string;
  isNew: boolean;
}

/** What has been shared in a thread, the newest first, each find where it was shared last. */
export function sharedFinds(posts: readonly RoomPost[], now: Date): SharedFind[] {
  const finds = new Map<string, SharedFind>();
  for (const { id, save, created_at } of [...posts].reverse()) {
    if (!save || finds.has(save.id)) continue;
    finds.set(save.id, {
      postId: id,
      findId: save.id,
      title: save.title.trim() || "Shared",
      cover: save.image_url.trim() || undefined,
      isNew: now.getTime() - Date.parse(created_at) < NEW_MS,
    });
  }
  return [...finds.values()];
}
