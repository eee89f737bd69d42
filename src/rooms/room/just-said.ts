import { createStore } from "../../platform/store";
import { LONGEST_LAG_MS } from "../../services/http/just-told";
import type { PagedList } from "../../services/http/record-reader";
import { keptByAccount } from "../../services/kept";
import type { RoomPost } from "../../services/rooms/room-records";

interface Named {
  id: string;
}

/** What the user has just said in a room, or in reply to a post: reads that are some seconds behind leave it out. */
export const justSaid = keptByAccount(() => {
  const said = createStore<readonly RoomPost[]>([]);
  const saidAt = new Map<string, number>();
  return {
    said,
    add(message: RoomPost): void {
      saidAt.set(message.id, Date.now());
      said.set([message, ...said.get().filter(({ id }) => id !== message.id)]);
    },
    /** The newest messages as the server tells them, with what it can't know yet. */
    async read<Message extends Named>(
      ask: () => Promise<PagedList<Message>>,
    ): Promise<PagedList<Message | RoomPost>> {
      const askedAt = Date.now();
      const newest = await ask();
      const isLate = ({ id }: Named) => askedAt - (saidAt.get(id) ?? 0) < LONGEST_LAG_MS;
      if (!said.get().every(isLate)) said.set(said.get().filter(isLate));
      return { ...newest, items: withSaid(newest.items, said.get()) };
    },
  };
});

/** The newest messages of a thread, with those that are missing there. */
export function withSaid<Message extends Named>(
  newest: readonly Message[],
  said: readonly RoomPost[],
): (Message | RoomPost)[] {
  const told = new Set(newest.map(({ id }) => id));
  return [...said.filter(({ id }) => !told.has(id)), ...newest];
}
