/*
 * Draws a woman's head from layers in the head coordinates of face.mjs, and a poster on which she
 * winks. The eyes come in as finished SVG, so other drawings can pass openEyes or shutEyes to
 * womanWith and keep the rest.
 */
import { coral, honey, ink, lavender, raven, shaded } from "./colours.mjs";
import { bust, face, nose, openEye } from "./face.mjs";
import { onDisc, poster } from "./scene.mjs";
import { line, lit, mirrored, place } from "./shapes.mjs";

const bob =
  "M0 -62C34 -62 51 -40 50 -8C49 18 54 40 48 58C36 66 22 62 12 54L-12 54C-22 62 -36 66 -48 58C-54 40 -49 18 -50 -8C-51 -40 -34 -62 0 -62Z";
const fringe =
  "M-47 52C-54 -4 -44 -57 2 -60C42 -57 54 -4 47 52C41 53 37 50 34 45C31 36 31 28 32 18C34 2 32 -12 25 -25C8 -19 -10 -21 -20 -32C-27 -18 -34 0 -32 18C-31 28 -31 36 -34 45C-37 50 -41 53 -47 52Z";
const lips = "M-9 34C-5 31 -2 32 0 33C2 32 5 31 9 34C5 40 -5 40 -9 34Z";
const shutEye =
  "M-10.5 -1C-5 6 5 6 10.5 -1M-7.5 3L-10.5 7M-2.8 4.6L-4 9.5M2.8 4.6L4 9.5M7.5 3L10.5 7";

/**
 * Each open eye is placed, not mirrored, so that its highlight stays on the left in both.
 */
const openLeft = place(openEye("#6B4A2E"), -16, 2, { scale: 1.15 });
export const openEyes = openLeft + place(openEye("#6B4A2E"), 16, 2, { scale: 1.15 });
/**
 * Without a highlight, this one can be mirrored for the left side.
 */
const shutRight = place(line(shutEye, ink, 2.1), 16, 3, { scale: 1.08 });
export const shutEyes = mirrored(shutRight) + shutRight;

/**
 * The bob goes behind everything and the fringe over everything. The brows do not follow the eyes:
 * the right one is always about 5 lower.
 */
export const womanWith = (eyes) => `
  ${lit(bob, shaded(raven))}
  ${place(bust(honey, coral), 0, -6)}
  ${face(honey)}
  ${nose(honey)}
  ${eyes}
  ${line("M-27 -15Q-18 -22 -8 -17M27 -10Q18 -15 8 -11", raven[1], 3.2)}
  <path d="${lips}" fill="${coral[1]}"/>
  ${lit(fringe, raven, 3)}`;

export const blink = poster(
  lavender[0],
  onDisc(place(womanWith(openLeft + shutRight), 0, -52, { scale: 4.1 })),
);
