import { inOtherWords } from "../doubts";
import { ApiError } from "./api-error";
import { isForPrograms } from "./for-programs";

/** What servers say that have no words for the user. */
const NO_WORDS = /^(not found|request failed)?$/i;

/** What the server said to a failed call; the sentence when it said nothing, or wasn't reached. */
export function serverWords(failure: unknown, sentence: string): string {
  const words = failure instanceof ApiError ? failure.words.trim() : "";
  return NO_WORDS.test(words) || isForPrograms(words) ? sentence : words;
}

/** The answer to a call, which fails with words that a screen can show. */
export async function orSay<Answer>(sentence: string, call: Promise<Answer>): Promise<Answer> {
  try {
    return await call;
  } catch (failure) {
    throw inOtherWords(failure, serverWords(failure, sentence));
  }
}
