/*
 * Builds a living room as one SVG string. Lamp and plant are drawn around origins of their own and
 * moved by place; what comes later in the string lies over what comes before. The poster puts its
 * ground and disc behind it all.
 */
import { coral, cream, lavender, leaf, plum, sun, violet } from "./colours.mjs";
import { poster } from "./scene.mjs";
import { box, inside, line, lit, place } from "./shapes.mjs";

/**
 * Two half circles, since an arc that ends where it starts draws nothing. Its radius is that of
 * the poster's disc.
 */
const DISC = "M-360 0a360 360 0 1 0 720 0a360 360 0 1 0 -720 0z";
const floor = inside(
  DISC,
  `<rect x="-360" y="170" width="720" height="200" fill="${lavender[1]}"/>`,
);

const sofa = `
  ${line("M-178 200V236M178 200V236", plum[0], 22)}
  ${lit(box(-196, -30, 392, 200, 62), coral)}
  ${lit(box(-150, 92, 300, 96, 26), coral)}
  ${line("M0 100V180", coral[1], 7)}
  ${lit(box(-238, 46, 96, 162, 46), coral)}
  ${lit(box(142, 46, 96, 162, 46), coral)}
  ${place(lit(box(-46, -46, 92, 92, 22), sun, 6), -88, 54, { turn: -12 })}`;

const lamp = `
  ${line("M0 0V340M-46 340H46", plum[0], 14)}
  ${lit("M-38 -56H38L74 40H-74Z", cream, 6)}`;

const LEAVES =
  "M-8 0C-70 -10 -96 -66 -88 -120C-40 -104 -10 -60 0 -20C-6 -80 4 -140 44 -170C70 -120 50 -60 16 -12C36 -46 66 -62 104 -62C94 -22 60 2 10 2Z";
const plant = `${lit(LEAVES, leaf, 6)}${lit("M-50 0H50L36 86H-36Z", violet, 6)}`;

/** Two who talk. */
const words = `
  ${lit(`${box(-150, -280, 236, 100, 46)}M-116 -200L-60 -186L-134 -140Z`, cream, 6)}
  ${line("M-98 -230H30", plum[0], 13)}
  ${lit(`${box(30, -158, 190, 92, 44)}M190 -84L204 -30L136 -72Z`, plum, 6)}
  ${line("M80 -112H170", lavender[0], 13)}`;

/**
 * The floor stays out of the enlarged group: scaled by 1.12, its round edge would reach 403 and
 * leave the disc of 360.
 */
export const room = poster(
  lavender[0],
  `${floor}${place(`${place(lamp, -292, -104)}${place(plant, 288, 150)}${sofa}${words}`, 0, 8, { scale: 1.12 })}`,
);
