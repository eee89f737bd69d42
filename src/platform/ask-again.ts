/** Asks again after each pause when it fails. */
export async function askAgain<Answer>(
  pausesMs: readonly number[],
  ask: () => Promise<Answer>,
): Promise<Answer> {
  for (const pause of pausesMs) {
    try {
      return await ask();
    } catch {
      await new Promise<void>((resolve) => setTimeout(resolve, pause));
    }
  }
  return ask();
}
