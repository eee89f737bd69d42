import { wait } from "../platform/wait";
import { LONGEST_LAG_MS } from "./http/just-told";
import { pauseAfter } from "./server-data/pause-after";
import { untilReached } from "./server-data/until-reached";

/** By the failures after which nobody knows whether the server has acted: neither an answer came nor a look. */
const looks = new WeakMap<object, () => Promise<boolean>>();

/** The failure of a deed of which `look` can tell later whether it is done after all. */
export function inDoubt(failure: unknown, look: () => Promise<boolean>): unknown {
  if (failure instanceof Error) looks.set(failure, look);
  return failure;
}

/** The same failure with other words. */
export function inOtherWords(failure: unknown, words: string): unknown {
  const look = failure instanceof Error && looks.get(failure);
  return look ? inDoubt(new Error(words), look) : new Error(words);
}

/** Acts as soon as the server tells that what was told as failed is done after all. */
export async function whenDoneAfterAll(
  failure: unknown,
  isWanted: () => boolean,
  act: () => void,
): Promise<void> {
  const look = failure instanceof Error && looks.get(failure);
  if (!look) return;
  // It has just failed; and what a slow server has done, its reads may tell only some seconds later.
  for (const pause of [pauseAfter(1), LONGEST_LAG_MS]) {
    await wait(pause);
    if (!isWanted()) return;
    const isDone = await untilReached(look, isWanted).catch(() => false);
    if (isDone && isWanted()) return act();
  }
}
