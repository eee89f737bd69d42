import type { Query } from "@tanstack/react-query";
import { createListeners } from "../../platform/store";
import { LONGEST_LAG_MS } from "../http/just-told";

type Key = readonly unknown[];

/** What has become known of the answers under a topic. */
interface News {
  topic: Key;
  change: (answer: unknown) => unknown;
}

/** Heard by what is under way. */
const news = createListeners<News>();

/** Tells what is known by now to answers that were asked for before and are yet to come. */
export const tellLoads = <Answer>(topic: Key, change: (answer: Answer) => Answer): void =>
  news.tell({ topic, change: (answer) => change(answer as Answer) });

const lasting = new Set<News>();

/** The same for answers that are asked for in the next seconds, too: they may come from before. */
export function tellLateLoads<Answer>(topic: Key, change: (answer: Answer) => Answer): void {
  const told: News = { topic, change: (answer) => change(answer as Answer) };
  news.tell(told);
  lasting.add(told);
  setTimeout(() => lasting.delete(told), LONGEST_LAG_MS);
}

/** An answer, with what has become known since it was asked for. */
export async function withNews<Answer>(queryKey: Key, ask: () => Promise<Answer>): Promise<Answer> {
  const isAbout = ({ topic }: News) => topic.every((part, place) => part === queryKey[place]);
  const heard = [...lasting].filter(isAbout).map(({ change }) => change);
  const stop = news.subscribe((told) => {
    if (isAbout(told)) heard.push(told.change);
  });
  try {
    const answer: unknown = await ask();
    return heard.reduce((known, change) => change(known), answer) as Answer;
  } finally {
    stop();
  }
}

/**
 * An answer is old: it is asked for anew, at once where it shows, else when it shows again. A load
 * that is under way may have been answered before; then another one follows it.
 */
export function markOld(query: Query): void {
  query.invalidate();
  const load = query.promise;
  if (load) {
    const askAgain = () => {
      if (!query.state.isInvalidated) markOld(query);
    };
    load.then(askAgain, askAgain);
    return;
  }
  // Not at once: several marks for one change, or a reload by hand after it, are one load.
  const { errorUpdateCount } = query.state;
  setTimeout(() => {
    const { isInvalidated, errorUpdateCount: failures } = query.state;
    const isAsked = !isInvalidated || query.promise || failures > errorUpdateCount;
    if (!isAsked && query.isActive()) query.fetch().catch(() => {});
  });
}
