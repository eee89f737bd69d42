/** Ends after so many milliseconds. */
export const wait = (ms: number): Promise<void> =>
  new Promise<void>((resolve) => setTimeout(resolve, ms));

/** Waits for a job, but no longer than so many milliseconds: then there is no answer. */
export function waitAtMost<Answer>(ms: number, job: Promise<Answer>): Promise<Answer | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<undefined>((resolve) => {
    timer = setTimeout(resolve, ms, undefined);
  });
  return Promise.race([job, late]).finally(() => clearTimeout(timer));
}
