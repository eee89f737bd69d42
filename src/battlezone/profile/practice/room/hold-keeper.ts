import { wait } from "../../../../platform/wait";
import { isUnanswered } from "../../../../services/http/api-error";
import type { Session } from "../../../../services/http/session";
import { type PracticeSession, savePracticeHold } from "../practice-client";
import { LONGEST_HOLD_MS } from "../practice-rules";

/** A running hold is told again once it is so much longer. */
const STEP_MS = 400;
const AGAIN_MS = 1000;

/** Tells the server of ever longer holds. What fails is made up for by the next one. */
export function createHoldKeeper(session: Session, { id, hold_ms }: PracticeSession) {
  let saved = hold_ms;
  let isSending = false;

  /** Whether there was an answer, of whatever kind. */
  async function keep(length: number): Promise<boolean> {
    const ms = Math.min(Math.round(length), LONGEST_HOLD_MS);
    if (ms <= saved) return true;
    isSending = true;
    try {
      const { hold_ms } = await savePracticeHold(session, id, ms);
      saved = Math.max(saved, hold_ms);
      return true;
    } catch (failure) {
      return !isUnanswered(failure);
    } finally {
      isSending = false;
    }
  }

  return {
    keep,
    /** For the last one, which nothing makes up for: without a line it is told again for so long. */
    async close(length: number, longestMs: number): Promise<void> {
      const end = Date.now() + longestMs;
      while (!(await keep(length)) && Date.now() < end) {
        await wait(AGAIN_MS);
      }
    },
    /** For as long as it lasts. On a slow network it waits for its own last call. */
    keepRunning(length: number): void {
      if (!isSending && length > saved + STEP_MS) void keep(length);
    },
  };
}
