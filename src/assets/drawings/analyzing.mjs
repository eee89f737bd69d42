/*
 * Builds a poster of an upright screen that plays a clip of a steaming cup, with three caption
 * cards and two sparks laid over it. Each piece is a string of SVG drawn around its own origin,
 * which place then moves, and later strings paint over earlier ones.
 */
import { coral, cream, lavender, plum, sun, violet } from "./colours.mjs";
import { poster } from "./scene.mjs";
import { box, inside, line, lit, place } from "./shapes.mjs";

const frame = box(-140, -240, 280, 480, 34);
/**
 * Margins are 22 on the left and 30 on the right, so the middle lies at x -4, where the coral disc
 * and the play button are centred too.
 */
const screen = box(-118, -218, 228, 436, 20);

const steam = line(
  "M-42 -66C-64 -92 -20 -112 -42 -140M0 -66C-22 -92 22 -112 0 -140M42 -66C20 -92 64 -112 42 -140",
  lavender[0],
  9,
);
const cup = `
  ${line("M58 -6C112 -16 112 62 46 56", cream[1], 17)}
  ${lit("M-72 -34H72C72 46 46 92 0 92C-46 92 -72 46 -72 -34Z", cream, 9)}
  <ellipse cy="-34" rx="72" ry="15" fill="${plum[1]}"/>`;

/**
 * The tip reaches about 24 to the right and the back 12 to the left, which balances the triangle
 * in its circle.
 */
const play = `
  <circle r="42" fill="${plum[1]}"/>
  <path d="M-12 -20C-12 -24 -8 -26 -5 -24L21 -5C25 -2 25 2 21 5L-5 24C-8 26 -12 24 -12 20Z" fill="${cream[0]}"/>`;

const clip = `
  ${lit(frame, plum)}
  ${inside(
    screen,
    `<path d="${screen}" fill="${violet[0]}"/>
    <circle cx="-4" cy="-30" r="104" fill="${coral[0]}"/>
    <rect x="-130" y="72" width="260" height="160" fill="${sun[0]}"/>
    <rect x="-130" y="72" width="260" height="12" fill="${sun[1]}"/>
    ${place(steam + cup, -8, -2)}`,
  )}
  ${place(play, -4, 142)}`;

/**
 * Text is not measured: width has to be chosen to fit the words, which start 34 in from the left
 * edge.
 */
const caption = (words, width, tone, ink) =>
  lit(box(0, -46, width, 92, 38), tone, 7) +
  `<text x="34" y="12" font-size="39" fill="${ink}">${words}</text>`;

const spark = `<path d="M0 -44C5 -12 12 -5 44 0C12 5 5 12 0 44C-5 12 -12 5 -44 0C-12 -5 -5 -12 0 -44Z" fill="${sun[0]}"/>`;

/** A clip, and the lines that are made of it. */
const drawing = `
  ${place(clip, -168, -48, { turn: -6 })}
  ${place(caption("Slow mornings.", 334, cream, plum[1]), -22, -176)}
  ${place(caption("One cup at a time", 378, coral, cream[0]), -50, -62)}
  ${place(caption("#filtercoffee", 292, plum, lavender[0]), 8, 52)}
  ${place(spark, 124, -284)}
  ${place(spark, 196, -254, { scale: 0.5 })}`;

export const analyzing = poster(lavender[0], drawing);
