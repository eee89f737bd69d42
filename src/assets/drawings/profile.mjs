/*
 * Draws a head in profile from a skin and a hair tone, both pairs of light and shade. Hair goes
 * over the face and the ear over the hair, and the fine lines reuse the shade of each pair.
 */
import { ink, white } from "./colours.mjs";
import { line, lit } from "./shapes.mjs";

/**
 * The back is closed by straight lines, which the hair painted afterwards hides. Drawn without
 * HAIR, the head would look cut off there.
 */
const FACE =
  "M26 -44C34 -36 37 -24 36 -13C35.5 -8 34 -5 35.5 0C38 6 43 11 46 16C47.5 19 44 21.5 39.5 21.5C39.5 24 42.5 26 41.5 29C41 30.5 39 30.5 38 31C40.5 32 41 35 38 37.5C37 40 39 42 38.5 45C37 51 29 52.5 21 50C10 46 -2 38 -8 27L-34 10L-30 -40Z";
const HAIR =
  "M30 -37C25 -56 2 -62 -18 -56C-42 -48 -51 -20 -43 4C-40 14 -36 22 -30 29L-20 29C-19 20 -18 12 -16 5C-14 -4 -6 -8 -2 -3L-1 10L5 9C5 0 7 -7 9 -14C12 -21 20 -20 24 -26C27 -30 29 -33 30 -37Z";
const EAR = "M-13 7C-16 -3 -9 -8 -4 -5C1 -2 0 5 -3 9C-5 12 -6 18 -10 17C-13 16 -12 11 -13 7Z";

/** A head from the side, looking right: 100 high, its middle in the origin. */
export const profile = (skin, hair) =>
  `${lit(FACE, skin, 3)}
  ${lit(HAIR, hair, 4)}
  ${lit(EAR, skin, 1.5)}
  ${line("M-10 1C-6 -2 -3 1 -6 6", skin[1], 1.8)}
  <path d="M17 0C20.5 -6 26.5 -6.5 29 -5C28 -2 28 1 29 3.5C24.5 5 20.5 4 17 0Z" fill="${white}"/>
  <ellipse cx="26.1" cy="-.6" rx="2.6" ry="4" fill="${ink}"/>
  ${line("M16 .5C20 -6.5 25.5 -7.5 30 -5.5", ink, 1.8)}
  ${line("M16 -13Q23 -18.5 31 -14.5", hair[1], 3)}
  ${line("M38 31Q33 33 30 30", skin[1], 2.2)}`;
