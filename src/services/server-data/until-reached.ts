import { onNewChance } from "../../platform/app-life/new-chance";
import { mayComeRight } from "../http/api-error";
import { pauseAfter } from "./pause-after";

/**
 * What a link or a press leads to: asks until the server answers or refuses, for as long as somebody waits for
 * it; null once nobody does. `onMissed` hears why there is no answer so far.
 */
export async function untilReached<Answer>(
  ask: () => Promise<Answer>,
  isWanted: () => boolean,
  onMissed: (failure: unknown) => void = () => {},
): Promise<Answer | null> {
  for (let failures = 1; ; failures += 1) {
    try {
      return await ask();
    } catch (failure) {
      if (!mayComeRight(failure)) throw failure;
      if (!isWanted()) return null;
      onMissed(failure);
    }
    await newChance(pauseAfter(failures));
    if (!isWanted()) return null;
  }
}

/** Waits so many milliseconds, unless it may work sooner. */
const newChance = (longestMs: number): Promise<void> =>
  new Promise((resolve) => {
    const timer = setTimeout(end, longestMs);
    const stop = onNewChance(end);
    function end(): void {
      clearTimeout(timer);
      stop();
      resolve();
    }
  });
