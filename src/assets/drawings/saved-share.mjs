/*
 * Composes a wide picture of a saved post between books on a shelf. Everything shares one origin
 * in the middle, and the shelf is painted last, over the feet of what stands on it.
 */
import { coral, cream, lavender, plum, sun, violet } from "./colours.mjs";
import { scene } from "./scene.mjs";
import { box, inside, line, lit, place } from "./shapes.mjs";

/**
 * Wider and deeper than the picture in the post, whose clip makes the edges.
 */
const hills = (y, colour) =>
  `<path d="M-150 ${y}C-90 ${y - 60} -40 ${y - 50} 10 ${y}S100 ${y - 40} 150 ${y - 10}V200H-150Z" fill="${colour}"/>`;

/** Something from anywhere: a picture, and two lines about it. */
const post = `
  ${lit(box(-130, -170, 260, 316, 28), cream)}
  ${inside(
    box(-110, -150, 212, 178, 16),
    `<path d="M-150 -200H150V80H-150Z" fill="${lavender[0]}"/>
    <circle cx="44" cy="-92" r="30" fill="${sun[0]}"/>
    ${hills(-20, lavender[1])}${hills(16, violet[0])}`,
  )}
  ${line("M-96 66H70", plum[0], 13)}
  ${line("M-96 100H10", lavender[1], 13)}`;

const ribbon = lit("M-27 -50H27V62L0 36L-27 62Z", coral, 6);

/**
 * Grows upwards from a foot at 148: a height of 214 puts the top at -66. The shelf begins at 146
 * and hides the last 2.
 */
const book = (x, width, height, tone) => lit(box(x, 148 - height, width, height, 10), tone, 6);

/** Kept among other things, on a shelf. */
export const savedShare = scene(
  1040,
  468,
  `${book(-420, 62, 214, violet)}
  ${book(-350, 48, 252, coral)}
  ${book(-294, 74, 186, lavender)}
  ${book(226, 70, 232, sun)}
  ${book(304, 50, 196, violet)}
  ${place(lit(box(-32, -226, 64, 226, 10), plum, 6), 424, 146, { turn: -10 })}
  ${post}
  ${place(ribbon, 78, -138)}
  ${lit(box(-560, 146, 1120, 40, 8), plum)}`,
);
