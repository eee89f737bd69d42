import { steadyNow } from "../../../platform/steady-clock";

/** Whether the picture is good enough to count in. */
export interface Check {
  brightness: boolean;
  distance: boolean;
}

const PAUSE_MS = 400;
const PAUSE_AFTER_FAILURE_MS = 2000;

/**
 * Takes the check of each frame and sends what has changed. One is under way at a time and none waits:
 * a later frame brings what is new by then. So they hold up neither the reps nor the reading of the
 * fight. `send` tells whether it worked.
 */
export function createCheckReports(send: (check: Check) => Promise<boolean>) {
  let sent: Check | null = null;
  let isSending = false;
  let pausesUntil = 0;

  return async ({ brightness, distance }: Check): Promise<void> => {
    const isKnown = sent?.brightness === brightness && sent.distance === distance;
    if (isSending || isKnown || steadyNow() < pausesUntil) return;

    isSending = true;
    sent = { brightness, distance };
    pausesUntil = steadyNow() + PAUSE_MS;
    if (!(await send(sent))) {
      sent = null;
      pausesUntil = steadyNow() + PAUSE_AFTER_FAILURE_MS;
    }
    isSending = false;
  };
}
