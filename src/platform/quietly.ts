/** Calls into the host app where nobody could do anything about a failure, at once or later. */
export function quietly(call: () => unknown): void {
  try {
    Promise.resolve(call()).catch(() => {});
  } catch {
    // Nobody waits for it.
  }
}
