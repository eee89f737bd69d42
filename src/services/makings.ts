import { wait } from "../platform/wait";
import { createDeeds, type Deed } from "./deeds";
import { LONGEST_LAG_MS } from "./http/just-told";
import type { Session } from "./http/session";

interface Named {
  id: string | number;
}

interface Making<What, Made extends Named, Answer>
  extends Omit<Deed<What, readonly Made[], Made | Answer>, "find"> {
  /** Whether a record reads like the one that is made. */
  isIt: (record: Made) => boolean;
}

const PAUSE_MS = 1000;

/**
 * Deeds that make a record each (a find, a message): the new one that is like it proves that it is done.
 * Lists of them begin with the newest. An answer may leave out which record it was: then they tell, unless they are
 * too far behind.
 */
export function createMakings<Made extends Named, Answer extends Named | undefined = Made>() {
  const makings = createDeeds<readonly Made[], Made | Answer>();
  /** What was made for others may read the same, and be missing in a list that is a little older. */
  const taken = new Set<string | number>();
  return (session: Session, ...key: string[]) => {
    const { once, ...deeds } = makings(session, ...key);
    return {
      ...deeds,
      once<What>({ isIt, onDone, ...deed }: Making<What, Made, Answer>) {
        const find = (now: readonly Made[], before: readonly Made[]) =>
          newRecord(now, before, (one) => !taken.has(one.id) && isIt(one));
        let isKnown = false;
        return once({
          ...deed,
          find,
          async send(what: What, asked) {
            const answer = await deed.send(what, asked);
            // Who needn't hear which one it was waits no longer.
            const before = answer || !onDone ? null : await asked.catch(() => null);
            // News that came by itself may tell first.
            for (let ms = 0; before && !isKnown && ms <= LONGEST_LAG_MS; ms += PAUSE_MS) {
              const made = find(await deed.look(before).catch(() => before), before);
              if (made) return made;
              await wait(PAUSE_MS);
            }
            return answer;
          },
          onDone(made) {
            isKnown = true;
            if (made) taken.add(made.id);
            onDone?.(made);
          },
        });
      },
    };
  };
}

/** The first record like this that has come since `before`. Whatever stands behind a known one is old. */
export function newRecord<Item extends Named>(
  newest: readonly Item[],
  before: readonly Named[],
  isIt: (item: Item) => boolean,
): Item | null {
  const known = new Set(before.map(({ id }) => id));
  const firstKnown = newest.findIndex(({ id }) => known.has(id));
  const fresh = firstKnown < 0 ? newest : newest.slice(0, firstKnown);
  return fresh.find(isIt) ?? null;
}
