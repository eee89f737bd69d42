import { wait } from "./wait";

/** Asks again after each pause when it fails, unless the failure says that this is of no use. */
export async function askAgain<Answer>(
  pausesMs: readonly number[],
  ask: () => Promise<Answer>,
  isFinal: (failure: unknown) => boolean = () => false,
): Promise<Answer> {
  for (const pause of pausesMs) {
    try {
      return await ask();
    } catch (failure) {
      if (isFinal(failure)) throw failure;
      await wait(pause);
    }
  }
  return ask();
}
