import { ink, white } from "./colours.mjs";
import { line, lit, mirrored } from "./shapes.mjs";

const HEAD =
  "M-36 -12C-36 13 -32 28 -23 38.5C-15 47.5 -8 50.5 0 50.5C8 50.5 15 47.5 23 38.5C32 28 36 13 36 -12C36 -38 20 -50 0 -50C-20 -50 -36 -38 -36 -12Z";
const EAR = "M-33 -6C-40 -13 -45 -6 -43 4C-42 12 -38 20 -32 18Z";

/** A head from the front, without hair and features: 100 high, its middle in the origin. */
export const face = (skin) =>
  `${lit(EAR, skin, 2)}
  ${mirrored(`<path d="${EAR}" fill="${skin[1]}"/>`)}
  ${lit(HEAD, skin, 4)}`;

/** A top under a head of the same scale, around its neck. */
export const shirt = (top, neck) =>
  `${lit("M-100 200C-102 122 -96 100 -70 90C-48 82 -24 80 -16 72L16 72C24 80 48 82 70 90C96 100 102 122 100 200Z", top, 5)}
  ${neck}
  <path d="M-34 79C-20 95 20 95 34 79L39 80.5C24 103 -24 103 -39 80.5Z" fill="${top[1]}"/>`;

/** Neck and shoulders of somebody who looks ahead. */
export const bust = (skin, top) =>
  shirt(
    top,
    `<path d="M-18 8L18 8L18 68C22 73 27 76 34 79C20 95 -20 95 -34 79C-27 76 -22 73 -18 68Z" fill="${skin[0]}"/>
    <path d="M-18 8L18 8L18 68C22 73 27 76 34 79C29 84 23 87.5 16 89C18 72 -2 68 -18 54Z" fill="${skin[1]}"/>`,
  );

export const nose = (skin) =>
  `<path d="M3 -4C5 6 9 14 10 18C11 22 8 24 4 24L-5 23.5C0 23 3 21 3.5 17C4 10 3 2 3 -4Z" fill="${skin[1]}"/>`;

export const openEye = (iris) =>
  `<path d="M-9.5 1C-6 -7.5 5 -8.5 9.5 0C6 7 -5 7.5 -9.5 1Z" fill="${white}"/>
  <circle cy="-.4" r="5.4" fill="${iris}"/>
  <circle cy="-.4" r="2.7" fill="${ink}"/>
  <circle cx="-2" cy="-2.6" r="1.4" fill="${white}"/>
  ${line("M-11 1.5C-6.5 -9 5 -10 10 0", ink, 2)}`;
