/**
 * Many servers answer reads from a copy of their records, which can be some seconds behind. So an answer is given
 * with what has become known since it was asked for, and in the seconds before.
 */
import { createListeners } from "../../platform/store";
import { LONGEST_LAG_MS, LONGEST_PAST_MS } from "../http/just-told";

type Key = readonly unknown[];

/**
 * When an answer was asked for: before the change, in the next seconds, when most reads don't know of it yet, or later,
 * when few don't.
 */
type Asked = "before" | "soon" | "late";

/** Gives an answer with a change, of which it may know already. */
type Change<Answer> = (answer: Answer, asked: Asked, queryKey: Key) => Answer;

/** What has become known of the answers under a topic. */
interface News {
  topic: Key;
  change: Change<unknown>;
  /** For what is asked for now. */
  asked: Asked;
  /** An answer had to be told. */
  wasMissing: boolean;
}

/** Heard by what is under way. */
const news = createListeners<News>();

/** For what is asked for now. */
const lasting = new Set<News>();

const isAbout = (queryKey: Key, topic: Key) =>
  topic.every((part, place) => part === queryKey[place]);

/**
 * Tells what is known by now to the answers under a topic that were asked for before and are yet to come, and to those
 * that are asked for in the next seconds. `askAgain` is called if one of them has told how things were before: it may
 * also have been right.
 */
export function tellLoads<Answer>(topic: Key, change: Change<Answer>, askAgain = () => {}): void {
  const told: News = {
    topic,
    change: (answer, ...about) => change(answer as Answer, ...about),
    asked: "soon",
    wasMissing: false,
  };
  news.tell(told);
  lasting.add(told);
  const goOn = () => {
    if (told.wasMissing) askAgain();
    told.wasMissing = false;
  };
  setTimeout(() => {
    told.asked = "late";
    goOn();
  }, LONGEST_LAG_MS);
  setTimeout(() => {
    lasting.delete(told);
    goOn();
  }, LONGEST_PAST_MS);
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
  const heard = before.map((told) => ({ told, asked: told.asked }));
  const stop = news.subscribe((told) => {
    if (isAbout(queryKey, told.topic)) heard.push({ told, asked: "before" });
  });
  try {
    let known: unknown = await ask();
    for (const { told, asked } of heard) {
      const changed = told.change(known, asked, queryKey);
      told.wasMissing ||= JSON.stringify(changed) !== JSON.stringify(known);
      known = changed;
    }
    return known as Answer;
  } finally {
    stop();
  }
}
