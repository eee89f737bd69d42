/** A run of frames in which a condition was met; times in ms. */
export interface HoldState {
  since: number;
  last: number;
  samples: number;
}

/** Whether the condition has been met for 350 ms, in frames no more than 450 ms apart. */
export function takeHold(
  state: HoldState | null,
  now: number,
  on: boolean,
): { state: HoldState; held: boolean } {
  if (!on || !Number.isFinite(now)) {
    return { state: { since: 0, last: 0, samples: 0 }, held: false };
  }
  const goesOn = state && state.samples > 0 && now - state.last <= 450;
  if (!goesOn) return { state: { since: now, last: now, samples: 1 }, held: false };
  return {
    state: { since: state.since, last: now, samples: state.samples + 1 },
    held: now - state.since >= 350,
  };
}
