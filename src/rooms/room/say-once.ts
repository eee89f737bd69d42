import { createDeeds } from "../../services/deeds";
import { type Message, ownMessage } from "./own-message";

const sayings = createDeeds<readonly Message[], { id: string } | undefined>();

/** The user's own messages that were answered: what is said next may read the same. */
const answered = new Set<string>();

/** What is on its way to a place: the messages there can tell of it before its answer does. */
const underWay = new Map<string, (newest: readonly Message[]) => void>();

interface Saying {
  /** The text, or the id of the find that is shown. */
  said: string;
  /** The messages listed there, the newest first; missing until they have come. */
  before: readonly Message[] | undefined;
  /** Asks for all that has come since. */
  look: (before?: readonly Message[]) => Promise<readonly Message[]>;
  send: () => Promise<{ id: string } | undefined>;
  /** It stands there, whatever has told of it. */
  onSaid: () => void;
}

/** Says what the user writes in one place, once: a lost answer doesn't tell whether it stands there. */
export function sayingAt(...place: Parameters<typeof sayings>) {
  const saying = sayings(...place);
  const name = JSON.stringify(place);
  return {
    /** Takes the newest messages there. */
    hear(newest: readonly Message[]): void {
      underWay.get(name)?.(newest);
      saying.hear(newest);
    },
    async say({ said, onSaid, ...deed }: Saying): Promise<void> {
      const find = (now: readonly Message[], before: readonly Message[]) =>
        ownMessage(now, before, said, answered);
      let isTold = false;
      const tell = () => {
        if (!isTold) onSaid();
        isTold = true;
      };
      if (!underWay.has(name)) {
        underWay.set(name, (newest) => {
          if (deed.before && find(newest, deed.before)) tell();
        });
      }
      await saying
        .once({
          ...deed,
          find,
          onDone(message) {
            if (message) answered.add(message.id);
            tell();
          },
        })
        .finally(() => underWay.delete(name));
    },
  };
}
