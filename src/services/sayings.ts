import { announce } from "../platform/announce";
import { type draftAt, withoutSent } from "./drafts";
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
    function of(said: string) {
      const saying = deeds(session, ...place, said);
      all.set(said, saying);
      return saying;
    }
    return {
      of,
      /** Takes what came by itself: an answer may have been lost. */
      hear(news: News): void {
        for (const saying of all.values()) saying.hear(news);
      },
      /** Looks up all that is in doubt. Fails while that can't be known. */
      async settle(): Promise<void> {
        for (const saying of all.values()) await saying.settle();
      },
      /** Says what stands in a field, but for what turns out to be said already. */
      send: <Answer>(
        draft: ReturnType<typeof draftAt>,
        say: (words: string, saying: Saying<News> & Ways) => Promise<Answer>,
      ): Promise<Answer | undefined> =>
        draft.send(async () => {
          for (const [said, saying] of all) {
            if (withoutSent(draft.left(), said) !== draft.left()) await saying.rest();
          }
          const words = draft.left();
          const answer = words ? await say(words, of(words)) : undefined;
          announce("Sent");
          return answer;
        }),
    };
  });
