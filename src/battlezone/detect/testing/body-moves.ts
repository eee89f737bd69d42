import { jack, lunge, pullUp, pushUp, raisedKnees, sitUp, squat } from "./body-stances";
import { type BodyView, pair, type Stance } from "./posed-body";

/** One repetition of a movement, from its start pose and back to it. */
export interface BodyMove {
  ms: number;
  /** How the person stands at a share of the repetition, 0..1; null when nobody is seen. */
  stance: (at: number) => Stance | null;
  view?: Partial<BodyView>;
  dark?: boolean;
}

const SIDEWAYS: Partial<BodyView> = { turn: 90, x: 0.28 };
const LYING: Partial<BodyView> = { turn: 90, scale: 0.28 };
const HANGING: Partial<BodyView> = { scale: 0.34, floor: 0.93 };
/** As far away as the gauge still calls right. */
const FAR: Partial<BodyView> = { scale: 0.23, floor: 0.69 };

/** 0 at both ends of a repetition and 1 half-way. */
function dip(at: number): number {
  return (1 - Math.cos(2 * Math.PI * at)) / 2;
}

/** Like `dip`, but it stays at 1 for the middle half. */
export function stay(at: number): number {
  return at < 0.25 || at > 0.75 ? dip(at * 2) : 1;
}

/** The part of a repetition between two moments, as a repetition of its own. */
function part(at: number, from: number, to: number): number {
  return Math.min(1, Math.max(0, (at - from) / (to - from)));
}

/** Steps forward, bends, rises and steps back; `rest` is how bent the knees stay in between. */
function wholeLunge(at: number, lead: "left" | "right", rest = 0): Stance {
  const step = dip(part(at, 0.05, 0.25) / 2 + part(at, 0.75, 0.95) / 2);
  return lunge(lead, step, rest + (1 - rest) * dip(part(at, 0.25, 0.75)));
}

export const BODY_MOVES = {
  stand: { ms: 1500, stance: () => jack(0, 0, 0) },
  nobody: { ms: 1500, stance: () => null },
  inTheDark: { ms: 2000, stance: (at) => squat(dip(at), 0.52), dark: true },
  feetOut: { ms: 2000, stance: (at) => squat(dip(at), 0.52), view: { scale: 0.7, floor: 1.4 } },
  headOut: { ms: 2000, stance: (at) => squat(dip(at), 0.52), view: { floor: 0.55 } },

  squat: { ms: 2000, stance: (at) => squat(dip(at), 0.52) },
  deepSquat: { ms: 2200, stance: (at) => squat(dip(at), 0.6) },
  slowSquat: { ms: 6000, stance: (at) => squat(dip(at), 0.42) },
  shallowSquat: { ms: 1500, stance: (at) => squat(dip(at), 0.28) },
  farStand: { ms: 1500, stance: () => jack(0, 0, 0), view: FAR },
  farSquat: { ms: 2000, stance: (at) => squat(dip(at), 0.52), view: FAR },
  /** The detector loses the body for a moment at the bottom. */
  lostSquat: { ms: 3000, stance: (at) => (at > 0.4 && at < 0.6 ? null : squat(dip(at), 0.52)) },
  /** Bounces at the bottom, before a laptop that hardly sees depth. */
  bouncingSquat: {
    ms: 4000,
    stance: (at) => squat(stay(at) * (1 - 0.2 * dip(at * 6)), 0.52),
    view: { aspect: 16 / 9, depth: 0.3 },
  },
  /** Parts the knees at the bottom only. */
  narrowSquat: {
    ms: 2000,
    stance: (at) => ({
      ...squat(dip(at), 0.52, dip(at) > 0.8 ? 0.8 : -0.2),
      ankles: pair([0.04, 0.08, 0]),
    }),
  },
  /** The knees cave in and part again, three times, while the hips stay down. */
  wobblySquat: {
    ms: 4000,
    stance: (at) => squat(stay(at), 0.52, at > 0.3 && at < 0.7 ? 0.4 * Math.cos(at * 47) : 0.4),
  },

  jack: { ms: 1200, stance: (at) => jack(dip(at), 160, 0.35) },
  slowJack: { ms: 3000, stance: (at) => jack(dip(at), 160, 0.35) },
  lowArmsJack: { ms: 1200, stance: (at) => jack(dip(at), 75, 0.35) },
  handsOnHeadJack: {
    ms: 1200,
    stance: (at) => ({ ...jack(dip(at), 160, 0.35), wrists: pair([0.1, 0.9 + 0.75 * dip(at), 0]) }),
  },
  stillFeetJack: { ms: 1500, stance: (at) => jack(dip(at), 160, 0.08) },

  highKnees: {
    ms: 1600,
    stance: (at) => raisedKnees(dip(part(at, 0, 0.5)), dip(part(at, 0.5, 1))),
  },
  lowKnees: {
    ms: 1600,
    stance: (at) => raisedKnees(dip(part(at, 0, 0.5)) / 2, dip(part(at, 0.5, 1)) / 2),
  },

  leftLunge: { ms: 2800, stance: (at) => wholeLunge(at, "left"), view: SIDEWAYS },
  rightLunge: { ms: 2800, stance: (at) => wholeLunge(at, "right"), view: SIDEWAYS },
  /** Not quite from the side. */
  turnedLunge: {
    ms: 2800,
    stance: (at) => wholeLunge(at, "left"),
    view: { ...SIDEWAYS, turn: 60 },
  },
  lungeFaceOn: { ms: 2800, stance: (at) => lunge("left", dip(at), 1.25 * dip(at)) },
  /** One lunge with each leg, without standing up between them. */
  lowLunges: {
    ms: 5000,
    stance: (at) =>
      at < 0.5 ? wholeLunge(at * 2, "left", 0.05) : wholeLunge(at * 2 - 1, "right", 0.05),
    view: SIDEWAYS,
  },
  standSideways: { ms: 1500, stance: () => jack(0, 0, 0), view: SIDEWAYS },
  squatSideways: { ms: 2000, stance: (at) => squat(dip(at), 0.52), view: SIDEWAYS },

  pushUp: { ms: 2000, stance: (at) => pushUp(dip(at)), view: LYING },
  lazyPushUp: { ms: 1500, stance: (at) => pushUp(dip(at) * 0.15), view: LYING },
  /** Only the chest goes up and down, the hips stay on the floor. */
  hipsDownPushUp: {
    ms: 2000,
    stance: (at) => ({ ...pushUp(0), hips: [0, 0.1, 0], lean: 30 + 50 * dip(at) }),
    view: LYING,
  },
  sitUp: { ms: 2500, stance: (at) => sitUp(dip(at)), view: LYING },
  lazySitUp: { ms: 1500, stance: (at) => sitUp(dip(at) * 0.15), view: LYING },
  pullUp: { ms: 2500, stance: (at) => pullUp(dip(at)), view: HANGING },
  lazyPullUp: { ms: 1500, stance: (at) => pullUp(dip(at) * 0.15), view: HANGING },
} satisfies Record<string, BodyMove>;

/** Holds the start pose of a movement. */
export function startPose(move: BodyMove, ms: number): BodyMove {
  return { ...move, ms, stance: () => move.stance(0) };
}
