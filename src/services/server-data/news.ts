/**
 * Many servers answer reads from a copy of their records, which can be some seconds behind. So an answer is given
 * with what has become known since it was asked for, and in the seconds before.
 */
import { createListeners } from "../../platform/store";
import { LONGEST_LAG_MS } from "../http/just-told";

type Key = readonly unknown[];

/** Gives an answer with a change. One that `isOlder` was asked for before; any other may know of it already. */
export type Change<Answer> = (answer: Answer, isOlder: boolean) => Answer;

/** What has become known of the answers under a topic. */
interface News {
  topic: Key;
  change: Change<unknown>;
  /** An answer had to be told. */
  wasMissing?: boolean;
}

/** Heard by what is under way. */
const news = createListeners<News>();

/** For what is asked for now. */
const lasting = new Set<News>();

const isAbout = (queryKey: Key, topic: Key) =>
  topic.every((part, place) => part === queryKey[place]);

/**
 * Tells what is known by now to the answers under a topic that were asked for before and are yet to come, and to those
 * that are asked for in the next `lastsMs`. `askAgain` is called then if one of them has told how things were before:
 * it may also have been right.
 */
export function tellLoads<Answer>(
  topic: Key,
  change: Change<Answer>,
  askAgain = () => {},
  lastsMs = LONGEST_LAG_MS,
): void {
  const told: News = {
    topic,
    change: (answer, isOlder) => change(answer as Answer, isOlder),
  };
  news.tell(told);
  lasting.add(told);
  setTimeout(() => {
    lasting.delete(told);
    if (told.wasMissing) askAgain();
  }, lastsMs);
}

/** Nobody knows any more how the answers under a topic are: the server may have changed them, and hasn't said so. */
export function forgetNews(topic: Key): void {
  for (const told of lasting) if (isAbout(told.topic, topic)) lasting.delete(told);
}

/** What a read tells, with what has become known since it was asked for and in the seconds before. */
export function withNews<Answer>(queryKey: Key, ask: () => Promise<Answer>): Promise<Answer> {
  const known = [...lasting].filter(({ topic }) => isAbout(queryKey, topic));
  return hearing(queryKey, known, ask);
}

/** What a call that writes is answered: only what has become known since is news to that. */
export const withNewsSince = <Answer>(
  queryKey: Key,
  send: () => Promise<Answer>,
): Promise<Answer> => hearing(queryKey, [], send);

async function hearing<Answer>(
  queryKey: Key,
  before: readonly News[],
  ask: () => Promise<Answer>,
): Promise<Answer> {
  const heard = [...before];
  const stop = news.subscribe((told) => {
    if (isAbout(queryKey, told.topic)) heard.push(told);
  });
  try {
    let known: unknown = await ask();
    for (const [place, told] of heard.entries()) {
      const changed = told.change(known, place >= before.length);
      told.wasMissing ||= JSON.stringify(changed) !== JSON.stringify(known);
      known = changed;
    }
    return known as Answer;
  } finally {
    stop();
  }
}
