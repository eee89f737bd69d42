import type { RoomPost } from "../../services/rooms/room-records";

type SharedFind = Pick<RoomPost, "id" | "created_at"> & { save: NonNullable<RoomPost["save"]> };

/** What has been shared in a thread, the newest first, each find where it was shared last. */
export function sharedFinds(posts: readonly RoomPost[]): SharedFind[] {
  const finds = new Map<string, SharedFind>();
  for (const { id, created_at, save } of [...posts].reverse()) {
    if (save && !finds.has(save.id)) finds.set(save.id, { id, created_at, save });
  }
  return [...finds.values()];
}
