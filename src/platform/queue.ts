/** Runs jobs one after the other, in the order in which they came. A failed one holds up none. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(job: () => Promise<T>): Promise<T> => {
    const turn = last.then(job);
    const end = () => {};
    // A queue can rest for hours, and keeps nothing of what its last job has answered.
    last = turn.then(end, end);
    return turn;
  };
}
