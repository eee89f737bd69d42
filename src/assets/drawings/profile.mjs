import { ink, white } from "./colours.mjs";
import { line, lit } from "./shapes.mjs";

const FACE =
  "M26 -44C34 -36 37 -24 36 -13C35.5 -8 34 -5 35.5 0C38 6 43 11 46 16C47.5 19 44 21.5 39.5 21.5C39.5 24 42.5 26 41.5 29C41 30.5 39 30.5 38 31C40.5 32 41 35 38 37.5C37 40 39 42 38.5 45C37 51 29 52.5 21 50C10 46 -2 38 -8 27L-34 10L-30 -40Z";
const HAIR =
  "M29 -40C24 -56 2 -62 -18 -55C-44 -46 -54 -14 -40 12C-36 20 -28 25 -18 24C-15 16 -16 8 -13 1C-7 -9 2 -7 6 3C9 2 10 -4 10 -10C12 -22 22 -28 29 -40Z";
const EAR = "M-14 6C-14 -3 -3 -3 -3 5C-3 11 -6 18 -10 17C-13 16 -14 12 -14 6Z";

/** A head from the side, looking right: 100 high, its middle in the origin. */
export const profile = (skin, hair) =>
  `${lit(FACE, skin, 3)}
  ${lit(HAIR, hair, 4)}
  <path d="${EAR}" fill="${skin[0]}"/>
  ${line("M-10 4C-7 2 -6 6 -8 11", skin[1], 2)}
  <path d="M20.5 0C24 -6 30 -6.5 32.5 -5C31.5 -2 31.5 1 32.5 3.5C28 5 24 4 20.5 0Z" fill="${white}"/>
  <ellipse cx="29.6" cy="-.6" rx="2.6" ry="4" fill="${ink}"/>
  ${line("M19.5 .5C23.5 -6.5 29 -7.5 33.5 -5.5", ink, 1.8)}
  ${line("M19 -13Q26 -18.5 33.5 -14.5", hair[1], 3)}
  ${line("M38 31Q33 33 30 30", skin[1], 2.2)}`;
