import { isGone, isRefusal } from "./http/api-error";

/**
 * The answer to something that harms nobody when it is done again. Should it be lost, `look` tells what has
 * come of it; null for nothing.
 */
export async function answerOrLook<Answer, Seen>(
  ask: () => Promise<Answer>,
  look: () => Promise<Seen | null>,
): Promise<Answer | Seen> {
  try {
    return await ask();
  } catch (failure) {
    const seen = isRefusal(failure) ? null : await look().catch(() => null);
    if (seen === null) throw failure;
    return seen;
  }
}

/** The answer to what changes nothing more when it is asked for once more, like a switch that is set. */
export const answerOrAgain = <Answer>(ask: () => Promise<Answer>): Promise<Answer> =>
  answerOrLook(ask, ask);

/** Has something deleted. It is as well when somebody else was quicker, and when it can't be read any more. */
export async function removeOrLook(
  remove: () => Promise<unknown>,
  read: () => Promise<unknown>,
): Promise<void> {
  const goneOrThrow = (failure: unknown) => {
    if (isGone(failure)) return true;
    throw failure;
  };
  await answerOrLook(
    () => remove().catch(goneOrThrow),
    () => read().then(() => null, goneOrThrow),
  );
}
