/*
 * Draws a bearded man who laughs, layer by layer on the shared face, and sets him on a poster. The
 * beard has to follow the face, and nose and mouth have to follow the beard, or it would cover
 * them.
 */
import { cocoa, coral, ink, raven, sun, white } from "./colours.mjs";
import { bust, face, nose } from "./face.mjs";
import { onDisc, poster } from "./scene.mjs";
import { inside, line, lit, place } from "./shapes.mjs";

export const hair =
  "M-39 -2C-50 -18 -49 -36 -38 -42C-36 -54 -22 -60 -12 -58C-4 -66 12 -66 18 -58C32 -60 40 -50 40 -42C50 -34 49 -18 39 -2C34 -8 35 -20 30 -27C20 -33 -20 -33 -30 -27C-35 -20 -34 -8 -39 -2Z";
/**
 * Reaches down to y 56, past the chin at 50.5, so that no skin shows below it.
 */
export const beard =
  "M-38 -4C-34 2 -33 12 -28 17C-20 21 -12 21 -8 24C-3 27 3 27 8 24C12 21 20 21 28 17C33 12 34 2 38 -4C39 20 34 35 24 45C16 53 8 56 0 56C-8 56 -16 53 -24 45C-34 35 -39 20 -38 -4Z";
/**
 * Serves as the outline and as the dark ground. The teeth begin at y 20, above the lip, and the
 * tongue hangs below the lower edge, so both rely on inside to trim them.
 */
const mouth = "M-19 28C-10 31 10 31 19 28C20 41 11 49 0 49C-11 49 -20 41 -19 28Z";

const head = `
  ${bust(cocoa, sun)}
  ${face(cocoa)}
  ${lit(beard, raven, 3)}
  ${nose(cocoa)}
  ${line("M-26 4C-22 -5 -12 -5 -8 4M8 4C12 -5 22 -5 26 4", ink, 3)}
  ${line("M-28 -12Q-18 -20 -7 -15M28 -12Q18 -20 7 -15", raven[1], 3.6)}
  ${inside(
    mouth,
    `<path d="${mouth}" fill="#5A1428"/>
    <path d="M-20 20H20V34Q0 38 -20 34Z" fill="${white}"/>
    <ellipse cy="49" rx="12" ry="7.5" fill="${coral[0]}"/>`,
  )}
  ${lit(hair, raven, 3)}`;

export const laugh = poster(coral[0], onDisc(place(head, 0, -52, { scale: 4.1 })));
