import type { Query, QueryClient } from "@tanstack/react-query";
import { createListeners } from "../../platform/store";

type Key = readonly unknown[];

/** What has become known of the answers under a topic. */
interface News {
  topic: Key;
  change: (answer: unknown) => unknown;
}

/** Heard by what is under way. */
const news = createListeners<News>();

/** Shows an answer that wasn't asked for. One that is known to be old stays so, until it is loaded anew. */
export function setKept(
  answers: QueryClient,
  queryKey: Key,
  answer: unknown,
  updatedAt?: number,
): void {
  const query = answers.getQueryCache().find({ queryKey });
  const isOld = query?.state.isInvalidated;
  answers.setQueryData<unknown>(queryKey, answer, { updatedAt });
  if (isOld) query?.invalidate();
}

/** Changes an answer that is kept, and leaves it as old as it was. */
export function changeKept<Answer>(
  answers: QueryClient,
  queryKey: Key,
  change: (answer: Answer) => Answer,
): void {
  const { data, dataUpdatedAt } = answers.getQueryState<Answer>(queryKey) ?? {};
  const changed = data === undefined ? data : change(data);
  if (changed !== data) setKept(answers, queryKey, changed, dataUpdatedAt);
}

/** Tells what is known by now to answers that were asked for before and are yet to come. */
export const tellLoads = <Answer>(topic: Key, change: (answer: Answer) => Answer): void =>
  news.tell({ topic, change: (answer) => change(answer as Answer) });

/** Shows what is known by now, in answers that are kept and in those that are yet to come. */
export function tellNews<Answer>(
  answers: QueryClient,
  topic: Key,
  change: (answer: Answer) => Answer,
): void {
  tellLoads(topic, change);
  for (const { queryKey } of answers.getQueryCache().findAll({ queryKey: topic })) {
    changeKept(answers, queryKey, change);
  }
}

/** An answer, with what has become known since it was asked for. */
export async function withNews<Answer>(queryKey: Key, ask: () => Promise<Answer>): Promise<Answer> {
  const heard: News["change"][] = [];
  const stop = news.subscribe(({ topic, change }) => {
    if (topic.every((part, place) => part === queryKey[place])) heard.push(change);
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
