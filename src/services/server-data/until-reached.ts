import { isUnreachableError } from "../http/api-error";
import { pauseAfter } from "./pause-after";

/**
 * What a link leads to: asks until the server can be reached, for as long as somebody waits for it; null once
 * nobody does. `onMissed` hears why there is no answer so far.
 */
export async function untilReached<Answer>(
  ask: () => Promise<Answer>,
  isAwaited: () => boolean,
  onMissed: (failure: unknown) => void = () => {},
): Promise<Answer | null> {
  for (let failures = 1; ; failures += 1) {
    try {
      return await ask();
    } catch (failure) {
      if (!isUnreachableError(failure)) throw failure;
      if (isAwaited()) onMissed(failure);
    }
    await new Promise<void>((resolve) => setTimeout(resolve, pauseAfter(failures)));
    if (!isAwaited()) return null;
  }
}
