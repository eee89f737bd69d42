import { type BlinkRead, type GaugeLevels, targetLevels } from "./gauge-levels";

/** Least time between two paints of the gauges. */
export const GAUGE_PAINT_MS = 500;
const PAINT_STEP = 0.08;

/** Keeps the needles from trembling with every frame. */
interface GaugeHold {
  smooth: GaugeLevels;
  /** The levels last painted. */
  shown: GaugeLevels;
  /** Time of the first reading in ms; -1 before it. */
  opened: number;
  /** Time of the last paint; 0 before it. */
  at: number;
}

export function freshGaugeHold(): GaugeHold {
  const middle = { size: 0.5, steady: 0.5, light: 0.5 };
  return { smooth: middle, shown: middle, opened: -1, at: 0 };
}

/** Takes one frame's levels in; `changed` says that `shown` is to be painted anew. */
export function holdLevels(
  hold: GaugeHold,
  levels: GaugeLevels,
  now: number,
): { changed: boolean; state: GaugeHold } {
  if (hold.opened < 0) return { changed: false, state: { ...hold, smooth: levels, opened: now } };

  const smooth = {
    size: (hold.smooth.size + levels.size) / 2,
    steady: (hold.smooth.steady + levels.steady) / 2,
    light: (hold.smooth.light + levels.light) / 2,
  };
  const painted = hold.at > 0;
  const rested = now - (painted ? hold.at : hold.opened) >= GAUGE_PAINT_MS;
  const changed = rested && (!painted || moved(smooth, hold.shown));
  return {
    changed,
    state: changed ? { ...hold, smooth, shown: smooth, at: now } : { ...hold, smooth },
  };
}

/** The blink game's gauges, straight from its reading. */
export function holdGauges(hold: GaugeHold, read: BlinkRead, now: number) {
  return holdLevels(hold, targetLevels(read), now);
}

function moved(a: GaugeLevels, b: GaugeLevels): boolean {
  return [a.size - b.size, a.steady - b.steady, a.light - b.light].some(
    (step) => Math.abs(step) >= PAINT_STEP,
  );
}
