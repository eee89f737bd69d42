import { clamp, type GaugeLevels } from "./gauge-levels";

export type GaugeKind = "blink" | "smile" | "look" | "lift";

/** Where a gauge is best: "rise" at its end, "center" in its middle. */
export type GaugeScale = "rise" | "center";

/** In the order in which the gauges stand. */
export const GAUGE_SLOTS = ["size", "steady", "light"] as const;

interface GaugeDock {
  labels: Record<keyof GaugeLevels, string>;
  scales: Record<keyof GaugeLevels, GaugeScale>;
}

const DOCKS: Record<GaugeKind, GaugeDock> = {
  blink: {
    labels: { size: "Size", steady: "Steady", light: "Light" },
    scales: { size: "rise", steady: "rise", light: "rise" },
  },
  smile: {
    labels: { size: "Size", steady: "Steady", light: "Light" },
    scales: { size: "rise", steady: "rise", light: "center" },
  },
  look: {
    labels: { size: "Frame", steady: "Aim", light: "Steady" },
    scales: { size: "rise", steady: "rise", light: "rise" },
  },
  lift: {
    labels: { size: "Distance", steady: "Light", light: "Frame" },
    scales: { size: "center", steady: "center", light: "rise" },
  },
};

/** What each slot of the levels shows in a kind of game. */
export function gaugeDock(kind: GaugeKind): GaugeDock {
  return DOCKS[kind];
}

export function gaugeWord(level: number, scale: GaugeScale = "rise"): "weak" | "settling" | "good" {
  const shown = clamp(level);
  if (scale === "center") {
    const off = Math.abs(shown - 0.5);
    if (off <= 0.16) return "good";
    return off <= 0.33 ? "settling" : "weak";
  }
  if (shown < 0.34) return "weak";
  return shown < 0.67 ? "settling" : "good";
}

/** The needle's angle in degrees; 0 points straight up. */
export function gaugeAngle(level: number): number {
  return -60 + clamp(level) * 120;
}

/** Whether the picture is good enough to play. */
export function gaugeReady(levels: GaugeLevels, kind: GaugeKind): boolean {
  const { scales } = gaugeDock(kind);
  return GAUGE_SLOTS.every((slot) => gaugeWord(levels[slot], scales[slot]) === "good");
}
