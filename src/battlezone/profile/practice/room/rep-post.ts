/**
 * The reps that the phone has counted and the server hasn't heard of yet. They go out one by one; who
 * leaves waits for them a little, and what is left after that is dropped.
 */
export function createRepPost(longestWait: number) {
  let waiting = 0;
  let isClosed = false;
  let tellEmpty = () => {};
  return {
    /** One more was counted: it will be sent in its turn. */
    add(): void {
      waiting += 1;
    },
    async send(tell: () => Promise<unknown>): Promise<void> {
      if (isClosed) return;
      try {
        await tell();
      } finally {
        waiting -= 1;
        if (waiting === 0) tellEmpty();
      }
    },
    async close(): Promise<void> {
      if (waiting > 0) {
        await new Promise<void>((done) => {
          tellEmpty = done;
          setTimeout(done, longestWait);
        });
      }
      isClosed = true;
    },
  };
}
