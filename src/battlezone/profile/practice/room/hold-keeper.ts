import type { Session } from "../../../../services/http/session";
import { type PracticeSession, savePracticeHold } from "../practice-client";
import { LONGEST_HOLD_MS } from "../practice-rules";

/** A running hold is told again once it is so much longer. */
const STEP_MS = 400;

/** Tells the server of ever longer holds. What fails is made up for by the next one. */
export function createHoldKeeper(session: Session, { id, hold_ms }: PracticeSession) {
  let saved = hold_ms;
  let isSending = false;

  async function keep(length: number): Promise<void> {
    const ms = Math.min(Math.round(length), LONGEST_HOLD_MS);
    if (ms <= saved) return;
    isSending = true;
    const run = await savePracticeHold(session, id, ms).catch(() => null);
    isSending = false;
    saved = Math.max(saved, run?.hold_ms ?? 0);
  }

  return {
    keep,
    /** For as long as it lasts. On a slow network it waits for its own last call. */
    keepRunning(length: number): void {
      if (!isSending && length > saved + STEP_MS) void keep(length);
    },
  };
}
