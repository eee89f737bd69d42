import { steadyNow } from "../../../../platform/steady-clock";
import type { Session } from "../../../../services/http/session";
import { pauseAfter } from "../../../../services/server-data/pause-after";
import { untilReached } from "../../../../services/server-data/until-reached";
import { type PracticeSession, savePracticeHold } from "../practice-client";
import { LONGEST_HOLD_MS } from "../practice-rules";

/** A running hold is told again once it is so much longer. */
const STEP_MS = 400;

/** Tells the server of ever longer holds. What fails is made up for by the next one. */
export function createHoldKeeper(session: Session, { id, hold_ms }: PracticeSession) {
  let saved = hold_ms;
  let isSending = false;
  let failures = 0;
  /** Until then a server that has failed isn't told of a running hold. */
  let restsUntil = 0;

  async function tell(length: number): Promise<void> {
    const ms = Math.min(Math.round(length), LONGEST_HOLD_MS);
    if (ms <= saved) return;
    isSending = true;
    try {
      const { hold_ms } = await savePracticeHold(session, id, ms);
      saved = Math.max(saved, hold_ms);
      failures = 0;
    } catch (failure) {
      failures += 1;
      restsUntil = steadyNow() + pauseAfter(failures);
      throw failure;
    } finally {
      isSending = false;
    }
  }
  const keep = (length: number) => tell(length).catch(() => {});

  return {
    keep,
    /** For the last one, which nothing makes up for: unless it is refused, it is told again for so long. */
    async close(length: number, longestMs: number): Promise<void> {
      const end = steadyNow() + longestMs;
      const isWanted = () => steadyNow() < end;
      await untilReached(() => tell(length), isWanted).catch(() => {});
    },
    /** For as long as it lasts. On a slow network it waits for its own last call. */
    keepRunning(length: number): void {
      const isResting = failures > 0 && steadyNow() < restsUntil;
      if (!isSending && !isResting && length > saved + STEP_MS) void keep(length);
    },
  };
}
