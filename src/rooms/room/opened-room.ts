import { createStore } from "../../platform/store";
import type { Find } from "../../services/finds/find";
import { isShutOut } from "../../services/http/api-error";
import type { PagedList } from "../../services/http/record-reader";
import type { Session } from "../../services/http/session";
import { keptByAccount } from "../../services/kept";
import { listRoomPosts } from "../../services/rooms/room-posts-client";
import type { RoomPost } from "../../services/rooms/room-records";
import { appendPage } from "../../services/server-data/append-page";
import { carryOver } from "../../services/server-data/carry-over";
import { tellLoads, withNews } from "../../services/server-data/news";
import { mergeNewestPage, newestPosts } from "./newest-posts";
import { roomSayings } from "./sayings";
import { markRoomOld } from "./use-room";

const sharing = keptByAccount(() => createStore<readonly Find[]>([]));

/** What is known of a room for as long as it is open. */
export function createOpenedRoom(session: Session, roomId: string) {
  const postsKey = [session.deviceKey, "room posts", roomId];
  /** As far as they are loaded, the newest first. */
  const posts = createStore<PagedList<RoomPost>>({ items: [], next_cursor: null, total: 0 });

  async function fetchPage(before: string | null): Promise<PagedList<RoomPost>> {
    try {
      return await listRoomPosts(session, roomId, "new", before);
    } catch (failure) {
      // Whoever was put out of the room hears it from the room.
      if (isShutOut(failure)) markRoomOld(session, roomId);
      throw failure;
    }
  }

  const saying = roomSayings(session, roomId);

  /** Has the newest posts come, back to one of those that `reached` gives. */
  async function loadPosts(reached: (listed: RoomPost[]) => RoomPost[]): Promise<void> {
    const listed = posts.get();
    const newest = await saying.read(
      () => withNews(postsKey, () => newestPosts(reached(listed.items), fetchPage)),
      ({ items }) => items,
    );
    // What was asked for before a change would undo it.
    if (posts.get() !== listed) return loadPosts(reached);
    posts.set(mergeNewestPage(listed, newest, saying.said.get()));
  }
  const loadNewPosts = () => loadPosts((listed) => listed);
  /** All that are loaded: older ones can have changed as well, or be gone. */
  const renewPosts = () => loadPosts((listed) => listed.slice(-1));

  return {
    posts,
    /** What the user says to all in the room, and what they have just said. */
    saying,
    /** Finds of theirs that are on their way there. */
    sharing: sharing(session, roomId),
    loadNewPosts,
    renewPosts,

    async postsSince(before: readonly { id: string }[] = []): Promise<readonly RoomPost[]> {
      return (await newestPosts(before, fetchPage)).items;
    },

    /** A post that was listed, as the server has it now; undefined once it has gone. */
    async postNow(id: string): Promise<RoomPost | undefined> {
      const { items } = posts.get();
      const at = items.findIndex((post) => post.id === id);
      if (at < 0) return undefined;
      // Should it be gone, the next older one ends the search.
      const now = await newestPosts(items.slice(at), fetchPage);
      return now.items.find((post) => post.id === id);
    },

    async loadOlderPosts(before: string): Promise<void> {
      const page = await fetchPage(before);
      posts.set(appendPage(posts.get(), before, page));
    },

    /** Shows what the server has told of a post. */
    changePost(id: string, change: (post: RoomPost) => Partial<RoomPost>): void {
      const before = posts.get().items.find((post) => post.id === id);
      const after = before && { ...before, ...change(before) };
      const show = ({ items, ...list }: PagedList<RoomPost>) => ({
        ...list,
        items: items.map((post) => (post.id === id ? carryOver(post, before, after) : post)),
      });
      tellLoads(postsKey, show);
      posts.set(show(posts.get()));
    },
  };
}

export type OpenedRoom = ReturnType<typeof createOpenedRoom>;
