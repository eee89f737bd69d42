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
  /** Runs an action once that much time has passed, at the next request that follows. */
  after(ms: number, action: () => void): void;
  /** Runs an action at every request, for what goes on by itself. */
  always(action: () => void): void;
  runDue(): void;
}

export function createClock(readTime: () => number): Clock {
  let shift = 0;
  let planned: { at: number; action: () => void }[] = [];
  const constant: (() => void)[] = [];
  const now = () => readTime() + shift;

  return {
    startedAt: now(),
    now,
    isoNow: () => isoTime(now()),
    set: (time) => {
      shift = time - readTime();
    },
    advance: (ms) => {
      shift += ms;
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
