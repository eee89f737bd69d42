import { ApiError } from "./api-error";
import { isForPrograms } from "./for-programs";

const NO_CONNECTION = "No connection right now";

/** Each browser and phone has words of its own for a request that found no way: "Failed to fetch". */
const FOUND_NO_WAY = /fetch|network|connect|load failed|hostname/i;

function wordsOf(failure: unknown): string {
  if (failure instanceof ApiError) return failure.words;
  return failure instanceof Error ? failure.message : "";
}

/** What a failure says of itself; the other words when it says nothing that a user could read. */
export function failureText(failure: unknown, otherwise: string): string {
  // These are the engine's: the connection is missing, or the app's own code is at fault.
  if (failure instanceof TypeError) {
    return FOUND_NO_WAY.test(failure.message) ? NO_CONNECTION : otherwise;
  }
  const words = wordsOf(failure);
  const isReadable = words !== "" && words !== "[object Object]" && !isForPrograms(words);
  return isReadable ? words : otherwise;
}
