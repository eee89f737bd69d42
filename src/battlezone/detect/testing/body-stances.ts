import { type Point, pair, type Stance } from "./posed-body";

// Each movement as a stance for how far it has gone: 0 is its start pose, 1 its turning point.

const STANDING = 0.928;

/** Hips sink by `depth` metres; `kneesOut` below 0 lets the knees cave in. */
export function squat(bend: number, depth: number, kneesOut = 0.4): Stance {
  const height = STANDING - depth * bend;
  return {
    hips: [0, height, -0.3 * bend],
    lean: 50 * bend,
    ankles: pair([0.16, 0.08, 0]),
    wrists: pair([0.22, height - 0.03 + 0.2 * bend, 0.35 * bend]),
    knees: [kneesOut, 0, 1],
    elbows: [0.3, -1, -0.5],
  };
}

/** Arms swing up to `arms` degrees from hanging; each foot steps out to `feet` metres. */
export function jack(open: number, arms: number, feet: number): Stance {
  const swing = ((10 + (arms - 10) * open) * Math.PI) / 180;
  const height = STANDING - 0.04 * open;
  return {
    hips: [0, height, 0],
    lean: 0,
    ankles: pair([0.1 + (feet - 0.1) * open, 0.08, 0]),
    wrists: pair([0.18 + 0.54 * Math.sin(swing), height + 0.5 - 0.54 * Math.cos(swing), 0]),
    knees: [0, 0, 1],
    elbows: [0, 0, -1],
  };
}

/** 1 brings the thigh above level. */
export function raisedKnees(left: number, right: number): Stance {
  const foot = (x: number, lift: number): Point => [x, 0.08 + 0.54 * lift, 0.38 * lift];
  return { ...squat(0, 0, 0), ankles: [foot(0.11, left), foot(-0.11, right)] };
}

/** One foot steps forward by `step`, then both knees bend. */
export function lunge(lead: "left" | "right", step: number, bend: number): Stance {
  const stride = 0.8 * step;
  const lift = 0.08 * Math.sin(Math.PI * step);
  const height = STANDING - 0.12 * step - 0.32 * bend;
  const front: Point = [0, 0.08 + lift, stride];
  const back: Point = [0, 0.08 + 0.08 * step, 0];
  const [left, right] = lead === "left" ? [front, back] : [back, front];
  return {
    hips: [0, height, stride / 2],
    lean: 5,
    ankles: [
      [0.1, left[1], left[2]],
      [-0.1, right[1], right[2]],
    ],
    wrists: pair([0.2, height, stride / 2 + 0.05]),
    knees: [0, 0, 1],
    elbows: [0.3, -1, -0.5],
  };
}

/** Hands and feet stay on the floor while the straight body sinks towards it. */
export function pushUp(bend: number): Stance {
  const incline = Math.asin((0.5 - 0.42 * bend) / 1.35);
  return {
    hips: [0, 0.08 + 0.85 * Math.sin(incline), 0.85 * Math.cos(incline) - 0.79],
    lean: 90 - (incline * 180) / Math.PI,
    ankles: pair([0.08, 0.08, -0.79]),
    wrists: pair([0.22, 0.03, 0.46]),
    knees: [0, -1, 0],
    elbows: [0.3, 0.5, -1],
  };
}

/** From lying on the back to sitting, with the hands on the chest. */
export function sitUp(curl: number): Stance {
  const lean = -88 + 78 * curl;
  const [up, ahead] = [Math.cos, Math.sin].map((of) => of((lean * Math.PI) / 180));
  return {
    hips: [0, 0.12, 0],
    lean,
    ankles: pair([0.1, 0.08, 0.83]),
    wrists: pair([0.05, 0.12 + 0.35 * up - 0.15 * ahead, 0.35 * ahead + 0.15 * up]),
    knees: [0, 1, 0],
    elbows: [1, 0, 0],
  };
}

/** From hanging with straight arms to the chin over the bar. */
export function pullUp(rise: number): Stance {
  const height = 1.11 + 0.4 * rise;
  return {
    hips: [0, height, 0],
    lean: 0,
    ankles: pair([0.08, height - 0.84, -0.05]),
    wrists: pair([0.28, 2.15, 0]),
    knees: [0, 0, 1],
    elbows: [1, -0.5, 0],
  };
}
