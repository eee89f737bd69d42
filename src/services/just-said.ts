import { createStore } from "../platform/store";
import { LONGEST_LAG_MS } from "./http/just-told";
import { keptByAccount } from "./kept";

interface Named {
  id: string | number;
}

/**
 * What the user has just said at a place, as the server has answered it. Reads that are some seconds behind leave it
 * out, and a page that was opened meanwhile hasn't heard the answer.
 */
export const createJustSaid = <Message extends Named>() =>
  keptByAccount(() => {
    const said = createStore<readonly Message[]>([]);
    const saidAt = new Map<Message["id"], number>();
    return {
      said,
      add(message: Message): void {
        saidAt.set(message.id, Date.now());
        said.set([message, ...said.get().filter(({ id }) => id !== message.id)]);
      },
      /** Asks for what others show. What that can't have missed isn't kept any longer. */
      async read<Told>(ask: () => Promise<Told>): Promise<Told> {
        const askedAt = Date.now();
        const told = await ask();
        const isLate = ({ id }: Message) => askedAt - (saidAt.get(id) ?? 0) < LONGEST_LAG_MS;
        if (!said.get().every(isLate)) said.set(said.get().filter(isLate));
        return told;
      },
    };
  });

/** The newest messages of a thread, with those that are missing there. */
export function withSaid<Told extends Named, Message extends Named>(
  newest: readonly Told[],
  said: readonly Message[],
): (Told | Message)[] {
  const told = new Set(newest.map(({ id }) => id));
  return [...said.filter(({ id }) => !told.has(id)), ...newest];
}
