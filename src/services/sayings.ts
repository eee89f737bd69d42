import { announce } from "../platform/announce";
import { steadyNow } from "../platform/steady-clock";
import { createStore } from "../platform/store";
import { type draftAt, withoutSent } from "./drafts";
import { LONGEST_LAG_MS } from "./http/just-told";
import type { Session } from "./http/session";
import { keptByAccount } from "./kept";

interface Named {
  id: string | number;
}

/** One text, which is said once. */
interface Line<News> {
  hear: (news: News) => void;
  settle: () => Promise<void>;
  rest: () => Promise<void>;
}

/**
 * What the user says somewhere, each text once: none waits for another whose answer was lost. What has just been said
 * there stays known as a `Message`: reads that are some seconds behind leave it out, and a page that was opened
 * meanwhile hasn't heard the answer.
 */
export const createSayings =
  <Message extends Named>() =>
  /** @param lineOf gives the deeds of one text */
  <News, Ways>(lineOf: (session: Session, ...key: string[]) => Line<News> & Ways) =>
    keptByAccount((session, ...key) => {
      const all = new Map<string, Line<News> & Ways>();
      const said = createStore<readonly Message[]>([]);
      const saidAt = new Map<Message["id"], number>();
      function of(text: string) {
        const line = lineOf(session, ...key, text);
        all.set(text, line);
        return line;
      }
      return {
        of,
        /** The newest first. */
        said,
        /** Takes what was said, as the server has answered it. */
        add(message: Message): void {
          saidAt.set(message.id, steadyNow());
          said.set([message, ...said.get().filter(({ id }) => id !== message.id)]);
        },
        /**
         * Asks for what stands there: it may tell of what has lost its answer. What it can't have missed isn't kept
         * any longer.
         */
        async read<Told>(ask: () => Promise<Told>, newsIn: (told: Told) => News): Promise<Told> {
          const askedAt = steadyNow();
          const told = await ask();
          const isLate = ({ id }: Message) =>
            askedAt - (saidAt.get(id) ?? Number.NEGATIVE_INFINITY) < LONGEST_LAG_MS;
          if (!said.get().every(isLate)) said.set(said.get().filter(isLate));
          for (const line of all.values()) line.hear(newsIn(told));
          return told;
        },
        /** Looks up all that is in doubt. Fails while that can't be known. */
        async settle(): Promise<void> {
          for (const line of all.values()) await line.settle();
        },
        /** Says what stands in a field, but for what turns out to be said already. */
        send: <Answer>(
          draft: ReturnType<typeof draftAt>,
          say: (words: string, line: Line<News> & Ways) => Promise<Answer>,
        ): Promise<Answer | undefined> =>
          draft.send(async () => {
            for (const [text, line] of all) {
              if (withoutSent(draft.left(), text) !== draft.left()) await line.rest();
            }
            const words = draft.left();
            const answer = words ? await say(words, of(words)) : undefined;
            announce("Sent");
            return answer;
          }),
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
