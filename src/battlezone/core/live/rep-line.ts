import { wait, waitAtMost } from "../../../platform/wait";
import { isRefusal, isUnanswered } from "../../../services/http/api-error";

export interface RepCalls {
  /** Tells the server of one rep. */
  send: () => Promise<unknown>;
  /** Asks how many reps the server has heard of. */
  look: () => Promise<number>;
  /** Whether reps are on their way. */
  onReporting?: (isReporting: boolean) => void;
  /** Why reps don't get through; null once they do. */
  onFailure: (failure: unknown) => void;
}

/** More at once would only keep all other calls waiting. */
const MOST_ON_WAY = 8;

/** A call that has failed may reach the server yet. While it goes on failing, each pause is twice as long. */
const FIRST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 4000;
/** Nobody is flooded without a line, and it may come back just before the end. */
const LONGEST_PAUSE_OFFLINE_MS = 1000;

/**
 * Brings reps to a server that takes them one by one and that had heard of so many: several are on their
 * way at once. After a failure nobody knows whether one has counted, unless it was refused. Then the others
 * wait until all calls have ended, and only what the server's own count lacks is sent again.
 */
export function createRepLine(heard: number, { send, look, onReporting, onFailure }: RepCalls) {
  let waiting = 0;
  let onWay = 0;
  let doubtful = 0;
  /** How often in a row the server's count has been asked for, and nothing got through. */
  let looks = 0;
  /** Whether the last failure was an answer of the server's. */
  let isAnswering = true;
  let isSettling = false;
  let isOver = false;
  let tellEmpty = () => {};

  const gotThrough = () => {
    looks = 0;
    onFailure(null);
  };

  const sendOne = async () => {
    waiting -= 1;
    onWay += 1;
    try {
      await send();
      heard += 1;
      gotThrough();
    } catch (failure) {
      if (!isRefusal(failure)) doubtful += 1;
      isAnswering = !isUnanswered(failure);
      // A lost answer alone is no news: the server's count tells more.
      if (looks > 0 || isAnswering) onFailure(failure);
    }
    onWay -= 1;
    if (onWay === 0) onReporting?.(false);
    proceed();
  };

  const settleDoubts = async () => {
    isSettling = true;
    const longest = isAnswering ? LONGEST_PAUSE_MS : LONGEST_PAUSE_OFFLINE_MS;
    const pause = Math.min(longest, FIRST_PAUSE_MS * 2 ** looks);
    await wait(pause);
    if (isOver) return;
    looks += 1;
    try {
      const now = await look();
      const missing = Math.min(doubtful, Math.max(0, heard + doubtful - now));
      waiting += missing;
      heard = now;
      doubtful = 0;
      if (missing === 0) gotThrough();
    } catch (failure) {
      isAnswering = !isUnanswered(failure);
      onFailure(failure);
    }
    isSettling = false;
    proceed();
  };

  const proceed = () => {
    if (isOver || isSettling) return;
    if (waiting + doubtful === 0) {
      if (onWay === 0) tellEmpty();
      return;
    }
    if (doubtful > 0) {
      if (onWay === 0) void settleDoubts();
      return;
    }
    onReporting?.(true);
    // A server that goes on failing is tried with one rep.
    const most = looks > 1 && isAnswering ? 1 : MOST_ON_WAY;
    while (waiting > 0 && onWay < most) void sendOne();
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
