import { isRefusal } from "../../../services/http/api-error";

interface RepCalls {
  /** Tells the server of one rep. */
  send: () => Promise<unknown>;
  /** Asks how many reps the server has heard of. */
  look: () => Promise<number>;
  /** Whether reps are on their way. */
  onReporting: (isReporting: boolean) => void;
  /** Why reps don't get through; null once they do. */
  onFailure: (failure: unknown) => void;
}

/** More at once would only keep all other calls waiting. */
const MOST_ON_WAY = 8;

/** A call that has failed may reach the server yet. */
const DOUBT_MS = 500;

/**
 * Brings reps to a server that takes them one by one and that had heard of so many: several are on their
 * way at once. Without an answer nobody knows whether one has counted. Then the others wait until all
 * calls have ended, and only what the server's own count lacks is sent again.
 */
export function createRepLine(heard: number, { send, look, onReporting, onFailure }: RepCalls) {
  let waiting = 0;
  let onWay = 0;
  let doubtful = 0;
  let isSettling = false;
  let isOver = false;

  const sendOne = async () => {
    waiting -= 1;
    onWay += 1;
    try {
      await send();
      heard += 1;
      onFailure(null);
    } catch (failure) {
      if (isRefusal(failure)) onFailure(failure);
      else doubtful += 1;
    }
    onWay -= 1;
    if (onWay === 0) onReporting(false);
    proceed();
  };

  const settleDoubts = async () => {
    isSettling = true;
    await new Promise<void>((done) => setTimeout(done, DOUBT_MS));
    try {
      const now = await look();
      waiting += Math.min(doubtful, Math.max(0, heard + doubtful - now));
      heard = now;
      doubtful = 0;
    } catch (failure) {
      onFailure(failure);
    }
    isSettling = false;
    proceed();
  };

  const proceed = () => {
    if (isOver || isSettling || waiting + doubtful === 0) return;
    if (doubtful > 0) {
      if (onWay === 0) void settleDoubts();
      return;
    }
    onReporting(true);
    while (waiting > 0 && onWay < MOST_ON_WAY) void sendOne();
  };

  return {
    add(): void {
      waiting += 1;
      proceed();
    },
    /** What comes after a fight's end doesn't count: nothing more is sent, nor asked for. */
    drop(): void {
      isOver = true;
    },
  };
}
