import { announce } from "../platform/announce";
import { createStore } from "../platform/store";
import { type draftAt, withoutSent } from "./drafts";
import { untilReadsKnow } from "./http/just-told";
import type { Session } from "./http/session";
import { keptByAccount } from "./kept";

interface Named {
  id: string | number;
}

/** One text, which is said once. */
interface Line<Message> {
  hear: (newest: readonly Message[]) => void;
  settle: () => Promise<void>;
  rest: () => Promise<void>;
}

/**
 * What the user says somewhere, each text once: none waits for another whose answer was lost. What has just been said
 * there stays known: reads that are some seconds behind leave it out, and a page that was opened meanwhile hasn't heard
 * the answer.
 *
 * @param lineOf gives the deeds of one text
 */
export const createSayings = <Message extends Named, Ways>(
  lineOf: (session: Session, ...key: string[]) => Line<Message> & Ways,
) =>
  keptByAccount((session, ...key) => {
    const all = new Map<string, Line<Message> & Ways>();
    const said = createStore<readonly Message[]>([]);
    /** Those that no read leaves out any more. */
    const known = new WeakSet<Message>();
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
        said.set([message, ...said.get().filter(({ id }) => id !== message.id)]);
        void untilReadsKnow().then(() => known.add(message));
      },
      /** Asks for what stands there: it may tell of what has lost its answer. */
      async read<Answer>(
        ask: () => Promise<Answer>,
        messagesIn: (answer: Answer) => readonly Message[],
      ): Promise<Answer> {
        const told = said.get().filter((message) => known.has(message));
        const answer = await ask();
        if (told.length > 0) said.set(said.get().filter((message) => !told.includes(message)));
        for (const line of all.values()) line.hear(messagesIn(answer));
        return answer;
      },
      /** Looks up all that is in doubt. Fails while that can't be known. */
      async settle(): Promise<void> {
        for (const line of all.values()) await line.settle();
      },
      /** Says what stands in a field, but for what turns out to be said already. */
      send: <Answer>(
        draft: ReturnType<typeof draftAt>,
        say: (words: string, line: Line<Message> & Ways) => Promise<Answer>,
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
  // What was said before the oldest of them isn't missing: it lies on an older page.
  const end = said.findIndex(({ id }) => id === newest.at(-1)?.id);
  const since = end < 0 ? said : said.slice(0, end);
  return [...since.filter(({ id }) => !told.has(id)), ...newest];
}
