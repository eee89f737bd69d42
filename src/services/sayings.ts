import { withoutSent } from "./drafts";
import type { Session } from "./http/session";
import { keptByAccount } from "./kept";

interface Saying<News> {
  hear: (news: News) => void;
  settle: () => Promise<void>;
  rest: () => Promise<void>;
}

/**
 * What the user says somewhere, each text once: none waits for another whose answer was lost.
 *
 * @param deeds in which each text has a place of its own
 */
export const createSayings = <News, Ways>(
  deeds: (session: Session, ...place: string[]) => Saying<News> & Ways,
) =>
  keptByAccount((session, ...place) => {
    const all = new Map<string, Saying<News> & Ways>();
    return {
      of(said: string) {
        const saying = deeds(session, ...place, said);
        all.set(said, saying);
        return saying;
      },
      /** Takes what came by itself: an answer may have been lost. */
      hear(news: News): void {
        for (const saying of all.values()) saying.hear(news);
      },
      /** Looks up all that is in doubt. Fails while that can't be known. */
      async settle(): Promise<void> {
        for (const saying of all.values()) await saying.settle();
      },
      /** Waits until it is known whether what this text begins with is said already. */
      async restFor(typed: string): Promise<void> {
        for (const [said, saying] of all) {
          if (withoutSent(typed, said) !== typed) await saying.rest();
        }
      },
    };
  });
