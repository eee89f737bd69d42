/*
 * Composes a poster of a chat question, a message with a picture in it, and two dice. The pieces
 * overlap, with the dice painted last, and the whole is enlarged by 1.16 as one.
 */
import { coral, cream, leaf, plum, sun, violet } from "./colours.mjs";
import { poster } from "./scene.mjs";
import { box, inside, line, lit, place } from "./shapes.mjs";

/**
 * Bubble and tail are one path, so that lit treats them as a single shape. The tail starts inside
 * the box, which ends at y -154, and its tip is at -108.
 */
const question = `
  ${lit(`${box(-304, -270, 330, 116, 50)}M-262 -190L-190 -162L-296 -108Z`, cream)}
  <text x="-262" y="-196" font-size="50" fill="${plum[1]}">Who’s in?</text>`;

const window = box(0, -108, 236, 150, 22);
const hills = `
  <circle cx="168" cy="-58" r="24" fill="${sun[0]}"/>
  <path d="M-10 20C40 -70 72 -50 108 -4C136 -40 176 -40 250 30V60H-10Z" fill="${violet[0]}"/>
  <path d="M-10 34C50 -2 120 16 250 24V60H-10Z" fill="${plum[1]}"/>`;

/** A find, passed on in a message. */
const find = `
  ${lit(`${box(-26, -134, 288, 264, 48)}M214 96L290 164L150 126Z`, coral)}
  ${inside(window, `<path d="${window}" fill="${cream[0]}"/>${hills}`)}
  ${line("M8 82H142", cream[0], 14)}`;

/**
 * Places are columns and rows from -1 to 1. They land at -38, -4 and 30, so the pattern sits 4 up
 * and left of the die's middle.
 */
const pips = (...places) =>
  places.map(
    ([x, y]) => `<circle cx="${x * 34 - 4}" cy="${y * 34 - 4}" r="13" fill="${cream[0]}"/>`,
  );

const die = (tone, ...places) =>
  `${lit(box(-70, -70, 140, 140, 34), tone)}${pips(...places).join("")}`;

/** People who talk, pass a find, and are about to play. */
const drawing = `
  ${question}
  ${place(find, 30, -16)}
  ${place(die(plum, [-1, -1], [1, -1], [0, 0], [-1, 1], [1, 1]), -196, 58, { turn: -12 })}
  ${place(die(violet, [-1, -1], [0, 0], [1, 1]), -84, 198, { turn: 14 })}`;

export const gathering = poster(leaf[0], place(drawing, 8, 12, { scale: 1.16 }));
