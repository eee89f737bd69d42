export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The time that every feature goes by. A preview or a test can move it. */
export interface Clock {
  /** When this world began: seeds count their ages from here. */
  readonly startedAt: number;
  now(): number;
  /** The time as the records carry it. */
  isoNow(): string;
  set(time: number): void;
  advance(ms: number): void;
  /** Stands still but for what moves it, or goes on by itself again. */
  hold(isHeld: boolean): void;
  /** Runs an action once that much time has passed, at the next request that follows. */
  after(ms: number, action: () => void): void;
  /** Runs an action at every request, for what goes on by itself. */
  always(action: () => void): void;
  runDue(): void;
}

export function createClock(readTime: () => number): Clock {
  let shift = 0;
  let heldAt: number | null = null;
  let planned: { at: number; action: () => void }[] = [];
  const constant: (() => void)[] = [];
  const now = () => (heldAt ?? readTime()) + shift;

  return {
    startedAt: now(),
    now,
    isoNow: () => isoTime(now()),
    set: (time) => {
      shift += time - now();
    },
    advance: (ms) => {
      shift += ms;
    },
    hold: (isHeld) => {
      const time = now();
      heldAt = isHeld ? readTime() : null;
      shift += time - now();
    },
    after: (ms, action) => {
      planned.push({ at: now() + ms, action });
    },
    always: (action) => {
      constant.push(action);
    },
    runDue: () => {
      const due = planned.filter(({ at }) => at <= now()).sort((a, b) => a.at - b.at);
      planned = planned.filter((plan) => !due.includes(plan));
      for (const { action } of due) action();
      for (const action of constant) action();
    },
  };
}

export function isoTime(time: number): string {
  return new Date(time).toISOString();
}
