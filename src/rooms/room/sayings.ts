import { withoutSent } from "../../services/drafts";
import { keptByAccount } from "../../services/kept";
import { createMakings } from "../../services/makings";

interface Message {
  id: string;
  mine: boolean;
  body: string;
  save?: { id?: string; title: string };
}

const makings = createMakings<Message, { id: string } | undefined>();

/**
 * What the user says in a room, or in reply to a post: each text, and each find by its id. None waits for
 * another whose answer was lost.
 */
export const sayings = keptByAccount((session, ...place) => {
  const all = new Map<string, ReturnType<typeof makings>>();
  return {
    of(said: string) {
      const saying = makings(session, ...place, said);
      all.set(said, saying);
      return saying;
    },
    /** Takes messages that came by themselves: an answer may have been lost. */
    hear(news: readonly Message[]): void {
      for (const saying of all.values()) saying.hear(news);
    },
    /** Waits until it is known whether what this text begins with is said already. */
    async restFor(typed: string): Promise<void> {
      for (const [said, saying] of all) {
        if (withoutSent(typed, said) !== typed) await saying.rest();
      }
    },
  };
});

/** Whether the user has said this text in a message, or shown the find of this id. */
export const says =
  (said: string) =>
  ({ mine, body, save }: Message): boolean =>
    mine && (save?.id ?? body.trim()) === said;
