import { wait, waitAtMost } from "../../../platform/wait";
import { isRefusal, isUnanswered } from "../../../services/http/api-error";

export interface RepCalls {
  /** Tells the server of one rep, and answers how many it has heard of by then. */
  send: () => Promise<number>;
  /** Asks how many it has heard of. */
  look: () => Promise<number>;
  /** Why reps don't get through; null once they do. */
  onFailure: (failure: unknown) => void;
}

/** More at once would only keep all other calls waiting. */
const MOST_ON_WAY = 8;
/** Once the line is back. Who has answered with a failure is asked for one alone. */
const FIRST_ON_WAY = 5;

/** A call that has failed may reach the server yet. While it goes on failing, each pause is twice as long. */
const FIRST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 4000;
/** Nobody is flooded without a line, and it may come back just before the end. */
const LONGEST_PAUSE_OFFLINE_MS = 1000;

/**
 * Brings reps to a server that takes them one by one and that had heard of so many: several are on their
 * way at once. After a failure nobody knows whether one has counted, unless it was refused. Then the others
 * wait until all calls have ended, and the next one goes alone: its answer tells how many are lacking. What
 * has waited follows in growing groups, as a busy server takes only a few at once.
 */
export function createRepLine(heard: number, { send, look, onFailure }: RepCalls) {
  let waiting = 0;
  let onWay = 0;
  let doubtful = 0;
  let mostOnWay = MOST_ON_WAY;
  /** How often in a row a call has gone alone, and no rep got through. */
  let tries = 0;
  /** Whether the last failure was an answer of the server's. */
  let isAnswering = true;
  let isSettling = false;
  let isOver = false;
  let tellEmpty = () => {};

  const gotThrough = () => {
    tries = 0;
    onFailure(null);
  };
  const miss = (failure: unknown) => {
    isAnswering = !isUnanswered(failure);
    mostOnWay = isAnswering ? 1 : FIRST_ON_WAY;
    // A lost answer alone is no news: the server's count tells more.
    if (tries > 0 || isAnswering) onFailure(failure);
  };

  /** Null without an answer. */
  const sendOne = async (): Promise<number | null> => {
    waiting -= 1;
    onWay += 1;
    try {
      const now = await send();
      heard += 1;
      // One more for each group that has got through.
      mostOnWay = Math.min(MOST_ON_WAY, mostOnWay + 1 / mostOnWay);
      gotThrough();
      return now;
    } catch (failure) {
      if (!isRefusal(failure)) doubtful += 1;
      miss(failure);
      return null;
    } finally {
      onWay -= 1;
      proceed();
    }
  };

  const settleDoubts = async () => {
    isSettling = true;
    const longest = isAnswering ? LONGEST_PAUSE_MS : LONGEST_PAUSE_OFFLINE_MS;
    await wait(Math.min(longest, FIRST_PAUSE_MS * 2 ** tries));
    if (isOver) return;
    tries += 1;
    const asked = doubtful;
    const now = await (waiting > 0 ? sendOne() : look().catch(miss));
    if (typeof now === "number") {
      const missing = Math.min(asked, Math.max(0, heard + asked - now));
      waiting += missing;
      heard = now;
      doubtful = 0;
      if (missing === 0) gotThrough();
    }
    isSettling = false;
    proceed();
  };

  const proceed = () => {
    if (isOver || isSettling) return;
    if (waiting + onWay + doubtful === 0) tellEmpty();
    else if (doubtful === 0) while (waiting > 0 && onWay < mostOnWay) void sendOne();
    else if (onWay === 0) void settleDoubts();
  };

  /** From now on nothing more is sent, nor asked for. */
  const drop = () => {
    isOver = true;
  };

  return {
    add(): void {
      waiting += 1;
      proceed();
    },
    drop,
    /** Waits until the server has heard of all, but no longer than that; what is left then is dropped. */
    async close(longestMs: number): Promise<void> {
      if (waiting + onWay + doubtful > 0) {
        const isEmpty = new Promise<void>((done) => {
          tellEmpty = done;
        });
        await waitAtMost(longestMs, isEmpty);
      }
      drop();
    },
  };
}
