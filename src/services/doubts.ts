import { wait } from "../platform/wait";
import { untilReadsKnow } from "./http/just-told";
import { pauseAfter } from "./server-data/pause-after";
import { untilReached } from "./server-data/until-reached";

/** A failure after which nobody knows whether the server has acted: neither an answer came nor a look. */
interface DoubtfulFailure extends Error {
  /** Tells later whether it is done after all. */
  look: () => Promise<boolean>;
}

const isDoubtful = (failure: unknown): failure is DoubtfulFailure =>
  failure instanceof Error && "look" in failure;

/** The failure of a deed of which `look` can tell later whether it is done after all. */
export const inDoubt = (failure: unknown, look: DoubtfulFailure["look"]): unknown =>
  failure instanceof Error ? Object.assign(failure, { look }) : failure;

/** The same failure with other words. */
export const inOtherWords = (failure: unknown, words: string): unknown =>
  isDoubtful(failure) ? inDoubt(new Error(words), failure.look) : new Error(words);

/** Acts as soon as the server tells that what was told as failed is done after all. */
export async function whenDoneAfterAll(
  failure: unknown,
  isWanted: () => boolean,
  act: () => void,
): Promise<void> {
  if (!isDoubtful(failure)) return;
  // It has just failed; and what a slow server has done, its reads may tell only some seconds later.
  for (const pause of [() => wait(pauseAfter(1)), untilReadsKnow]) {
    await pause();
    if (!isWanted()) return;
    const isDone = await untilReached(failure.look, isWanted).catch(() => false);
    if (isDone && isWanted()) return act();
  }
}
