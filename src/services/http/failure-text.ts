import { isForPrograms } from "./for-programs";

/** What a failure says of itself; the other words when it says nothing that a user could read. */
export function failureText(failure: unknown, otherwise: string): string {
  const message = failure instanceof Error ? failure.message : "";
  const isReadable = message !== "" && message !== "[object Object]" && !isForPrograms(message);
  return isReadable ? message : otherwise;
}
