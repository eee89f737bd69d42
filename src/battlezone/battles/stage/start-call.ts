const POSE_READY = "For a better start, stand in the correct pose before the fight.";
const STARTED = "Fight started";

/** From so many seconds before the start fighters are coached aloud. */
const COACHED = 60;
/** From so many the seconds are counted. */
const COUNTED = 10;

/** What belongs to so many seconds before the start; null for silence. */
export function startLine(seconds: number): string | null {
  const whole = Math.floor(seconds);
  if (whole < 0 || whole > COUNTED) return null;
  if (whole === COUNTED) return `Fight is going to start in ${whole}`;
  return whole === 0 ? STARTED : String(whole);
}

/** What fighters are told before the seconds are counted. */
export function poseReadyLine(seconds: number): string | null {
  const whole = Math.floor(seconds);
  return whole > COUNTED && whole <= COACHED ? POSE_READY : null;
}

export interface StartMoment {
  phase: string;
  isFighter: boolean;
  /** Seconds to the start; 0 from then on. */
  toStart: number;
  /** The start has passed for some seconds. */
  isLate: boolean;
}

/** Whether the coach speaks: to fighters, close to the start and in the fight, and while it is late. */
export function isCoachHeard({ phase, isFighter, toStart, isLate }: StartMoment): boolean {
  if (!isFighter) return false;
  if (phase === "live") return true;
  return phase === "check" && (isLate || (toStart > 0 && toStart <= COACHED));
}

interface StartCall {
  /** The lowest second that something was said for; null before that. */
  spoken: number | null;
  /** When the start was called, in ms; null before that. */
  startedAt: number | null;
  isLive: boolean;
}

export const silentCall: StartCall = { spoken: null, startedAt: null, isLive: false };

/** A start that was called so long ago counts for nothing when the fight begins at last. */
const STALE_MS = 3000;

/**
 * What to say of the start now. No second is called twice, also when the clock is set back, and those
 * that were missed stay unsaid: who comes late hears what is left.
 */
export function stepStartCall(
  call: StartCall,
  { phase, isFighter, toStart }: StartMoment,
  now: number,
): { call: StartCall; line: string | null } {
  const isCounting = call.spoken !== null && call.spoken > 0 && call.spoken <= COUNTED;
  if (phase === "settled") return { call: silentCall, line: null };
  if (phase === "live") {
    const begun = { spoken: 0, startedAt: isCounting ? now : call.startedAt, isLive: true };
    if (isCounting) return { call: begun, line: STARTED };
    const isCalled = call.startedAt !== null && now - call.startedAt <= STALE_MS;
    return { call: begun, line: isFighter && !call.isLive && !isCalled ? "Ready." : null };
  }

  const seconds = Math.max(0, Math.floor(toStart));
  if (seconds === 0) {
    if (!isCounting) return { call, line: null };
    return { call: { ...call, spoken: 0, startedAt: now }, line: STARTED };
  }
  const line = startLine(seconds) ?? (isFighter ? poseReadyLine(seconds) : null);
  const isSaid =
    call.spoken !== null &&
    (seconds >= call.spoken || (seconds > COUNTED && call.spoken <= COACHED));
  if (line === null || isSaid) return { call, line: null };
  return { call: { ...call, spoken: seconds > COUNTED ? COACHED : seconds }, line };
}
