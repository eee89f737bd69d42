/**
 * The phone's own side can leave a call without an answer for ever, and no call may hold the app. So whoever waits
 * for one asks by these. What waits for a person, like a question of Android's, is left to take its time.
 */
import { waitAtMost } from "./wait";

/** What a phone knows by itself it says at once, but for one that has only just started. */
export const KNOWN_MS = 3000;

/** The usual answer counts where there is no other, also for want of the module or its method. */
export const answerOr = async <Answer>(
  usual: Answer,
  asked: Promise<Answer | null | undefined> | undefined,
): Promise<Answer> => (await waitAtMost(KNOWN_MS, Promise.resolve(asked))) ?? usual;

/** Storing a text can take a slow phone seconds. */
const DONE_MS = 10_000;

/** Fails when no answer has come by then. */
export function answerInTime<Answer>(asked: Promise<Answer>, ms = DONE_MS): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error("The phone gives no answer")), ms);
  });
  return Promise.race([asked, late]).finally(() => clearTimeout(timer));
}

/** Reading a calendar or years of texts takes longer still. */
const READ_MS = 20_000;

/** A method of the host app for such a job, if it has that. */
export const longJob = <Args extends unknown[], Answer>(
  method: ((...args: Args) => Promise<Answer>) | undefined,
) => method && ((...args: Args) => answerInTime(method(...args), READ_MS));
