import { createStore } from "../../platform/store";
import type { PagedList } from "../../services/http/record-reader";
import type { Session } from "../../services/http/session";
import { listRoomPosts } from "../../services/rooms/room-posts-client";
import type { RoomDetail, RoomPost } from "../../services/rooms/room-records";
import { getRoom } from "../../services/rooms/rooms-client";
import { appendPage } from "../../services/server-data/merge-first-page";
import { mergeNewestPage, newestPosts } from "./newest-posts";

/** What is known of a room for as long as it is open. */
export function createOpenedRoom(session: Session, roomId: string) {
  const room = createStore<RoomDetail | null>(null);
  /** As far as they are loaded, the newest first. */
  const posts = createStore<PagedList<RoomPost>>({ items: [], next_cursor: null, total: 0 });

  let changes = 0;
  for (const store of [room, posts]) {
    store.subscribe(() => {
      changes += 1;
    });
  }
  /** What was asked for before a change would undo it: then it is asked for once more. */
  async function upToDate<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
    const before = changes;
    const answer = await ask();
    return changes === before ? answer : upToDate(ask);
  }

  const fetchPage = (before: string | null) => listRoomPosts(session, roomId, "new", before);
  const fetchNewest = () => newestPosts(posts.get().items, fetchPage);
  const addNewest = (newest: PagedList<RoomPost>) =>
    posts.set(mergeNewestPage(posts.get(), newest));

  return {
    room,
    posts,

    /** Asks for the room and what is new in it. Older posts that are loaded stay. */
    async load(): Promise<void> {
      const [detail, newest] = await upToDate(() =>
        Promise.all([getRoom(session, roomId), fetchNewest()]),
      );
      room.set(detail);
      addNewest(newest);
    },

    async loadNewPosts(): Promise<void> {
      addNewest(await upToDate(fetchNewest));
    },

    async loadOlderPosts(): Promise<void> {
      const listed = posts.get();
      const before = listed.next_cursor;
      if (before === null) return;
      const page = await fetchPage(before);
      posts.set(appendPage(posts.get(), before, page) ?? listed);
    },

    /** Shows what the server has told of a post. */
    changePost(id: string, change: (post: RoomPost) => Partial<RoomPost>): void {
      const { items, ...list } = posts.get();
      posts.set({
        ...list,
        items: items.map((post) => (post.id === id ? { ...post, ...change(post) } : post)),
      });
    },
  };
}

export type OpenedRoom = ReturnType<typeof createOpenedRoom>;
