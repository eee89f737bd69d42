import { lit } from "./shapes.mjs";

/** A trainer from the side, its toes to the right: the ankle in its origin, the floor 30 below. */
export const shoe = (tone, sole) =>
  `${lit("M-21 -20C-25 4 -31 16 -29 30L74 30C80 17 68 8 52 4C38 0 28 -10 20 -22Q0 -12 -21 -20Z", tone, 4)}
  <path d="M-30 21L76 21Q80 30 72 31L-25 31Q-32 30 -30 21Z" fill="${sole}"/>`;
