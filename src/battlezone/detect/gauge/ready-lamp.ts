/** How long a new state must last before the lamp shows it. */
export const LAMP_HOLD_MS = 2000;

interface LampHold {
  /** What the lamp shows. */
  ready: boolean;
  /** The other state while it waits to be shown, and since when in ms. */
  pending: boolean | null;
  pendingAt: number;
}

export function freshLampHold(ready = false): LampHold {
  return { ready, pending: null, pendingAt: 0 };
}

export function holdLamp(lamp: LampHold, ready: boolean, now: number): LampHold {
  if (ready === lamp.ready) return { ...lamp, pending: null };
  if (ready !== lamp.pending) return { ...lamp, pending: ready, pendingAt: now };
  if (now - lamp.pendingAt < LAMP_HOLD_MS) return lamp;
  return { ready, pending: null, pendingAt: now };
}
