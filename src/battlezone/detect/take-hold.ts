import { rulesFrom } from "./rule-text";

/** A run of frames in which a condition was met; times in ms. */
export interface HoldState {
  since: number;
  last: number;
  samples: number;
}

interface HoldRules {
  /** Whether the condition has been met for 350 ms, in frames no more than 450 ms apart. */
  takeHold(state: HoldState | null, now: number, on: boolean): { state: HoldState; held: boolean };
}

export const HOLD_TEXT = `
function takeHold(state, now, on) {
  if (!on || typeof now !== "number" || !isFinite(now)) {
    return { state: { since: 0, last: 0, samples: 0 }, held: false };
  }
  var pause = state && state.samples > 0 ? now - state.last : Infinity;
  // A clock that was set back starts a new run, or nothing would hold until it had caught up.
  if (pause < 0 || pause > 450) {
    return { state: { since: now, last: now, samples: 1 }, held: false };
  }
  return {
    state: { since: state.since, last: now, samples: state.samples + 1 },
    held: now - state.since >= 350
  };
}
`;

export const { takeHold } = rulesFrom<HoldRules>(HOLD_TEXT, ["takeHold"]);
