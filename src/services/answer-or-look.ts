import { inDoubt } from "./doubts";
import { ApiError, isGone, isRefusal, isUnreachableError } from "./http/api-error";
import { untilReadsKnow } from "./http/just-told";

/** The server has said no, or nothing that can be read. One that fails may tell the next time. */
const isUntold = (failure: unknown): boolean =>
  isRefusal(failure) || (failure instanceof ApiError && failure.status > 0 && failure.status < 300);

/**
 * What the server holds just before something is written, so that nothing of another phone is lost; undefined when
 * it doesn't tell, as no write needs that. It fails where the write would fail as well.
 */
export const ifTold = <Held>(asked: Promise<Held>): Promise<Held | undefined> =>
  asked.catch((failure: unknown) => {
    if (isUntold(failure)) return undefined;
    throw failure;
  });

/**
 * What the server holds, if it `isNews` that must not be written over. A read can be some seconds behind what the
 * user has just done: only what is still told then is news.
 */
export async function newsBefore<Held>(
  read: () => Promise<Held>,
  isNews: (held: Held) => boolean,
): Promise<Held | undefined> {
  const look = async () => {
    const held = await ifTold(read());
    return held !== undefined && isNews(held) ? held : undefined;
  };
  return (await look()) && untilReadsKnow().then(look);
}

/**
 * The answer to something that harms nobody when it is done again. Without one, `look` tells what has come of
 * it; null for nothing. So it does after a refusal: what was done by an earlier try, or on another phone, is
 * refused as well.
 */
export async function answerOrLook<Answer, Seen>(
  ask: () => Promise<Answer>,
  look: () => Promise<Seen | null>,
): Promise<Answer | Seen> {
  try {
    return await ask();
  } catch (failure) {
    const seen = await look().catch(() => null);
    // A slow server may still be at it.
    if (seen === null) throw inDoubt(failure, async () => (await look()) !== null);
    return seen;
  }
}

/**
 * The answer to what changes nothing more when it is asked for once more, like a switch that is set. Where nothing
 * can be looked up, that is asked for again as soon as the server can be reached, while its failure is told.
 */
export async function answerOrAgain<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  try {
    return await ask();
  } catch (failure) {
    if (isRefusal(failure)) throw failure;
    return ask().catch((again: unknown) => {
      throw isUnreachableError(again) ? inDoubt(failure, () => ask().then(() => true)) : failure;
    });
  }
}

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
