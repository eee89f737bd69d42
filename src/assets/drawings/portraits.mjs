import {
  cocoa,
  coral,
  cream,
  honey,
  ink,
  lavender,
  plum,
  raven,
  shaded,
  sun,
  umber,
  white,
} from "./colours.mjs";
import { bust, face, nose, openEye } from "./face.mjs";
import { line, lit, mirrored, picture, place } from "./shapes.mjs";

const silver = ["#DDD6E4", "#A99FB8"];
const ginger = ["#D0682E", "#A84A1C"];
const peach = ["#F4C6A0", "#D99A72"];
const sea = "#4FA3A5";

const eyes = (iris) => place(openEye(iris), -16, 2) + place(openEye(iris), 16, 2);
const smile = (colour) => line("M-11 33Q0 42 11 33", colour, 3);
const ball = (x, y, r) => `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

const LONG_HAIR =
  "M0 -62C38 -62 55 -38 53 -4C52 26 62 52 57 88C40 100 20 92 12 70L-12 70C-20 92 -40 100 -57 88C-62 52 -52 26 -53 -4C-55 -38 -38 -62 0 -62Z";
const LOCK =
  "M3 -61C-38 -63 -54 -34 -49 6C-47 30 -52 52 -57 74C-43 68 -36 46 -35 18C-34 -8 -20 -28 3 -40Z";

const longHaired = `
  ${lit(LONG_HAIR, shaded(raven))}
  ${bust(honey, coral)}
  ${face(honey)}
  ${eyes("#6B4A2E")}
  ${nose(honey)}
  ${line("M-26 -13Q-17 -20 -8 -15M26 -13Q17 -20 8 -15", raven[1], 3)}
  <path d="M-11 32C-6 30 -2 31 0 32C2 31 6 30 11 32C6 41 -6 41 -11 32Z" fill="${coral[1]}"/>
  ${mirrored(lit(LOCK, raven, 3))}
  ${lit(LOCK, raven, 3)}`;

const SHORT_HAIR =
  "M-39 0C-46 -22 -45 -48 -24 -56C-4 -68 36 -63 41 -40C45 -26 44 -10 39 0C35 -8 35 -20 30 -29C12 -24 -10 -28 -22 -38C-26 -30 -35 -18 -39 0Z";
const BEARD =
  "M-37 -2C-34 14 -30 24 -18 26C-10 23 10 23 18 26C30 24 34 14 37 -2C39 24 32 40 22 48C14 54 6 55 0 55C-6 55 -14 54 -22 48C-32 40 -39 24 -37 -2Z";

const bearded = `
  ${bust(umber, plum)}
  ${face(umber)}
  ${lit(BEARD, raven, 3)}
  ${eyes("#4A2E20")}
  ${nose(umber)}
  ${line("M-27 -12Q-17 -18 -8 -13M27 -12Q17 -18 8 -13", raven[1], 4)}
  ${line("M-9 35Q0 40 9 35", "#E58F87", 3.4)}
  ${lit(SHORT_HAIR, raven, 3)}`;

const SWEPT_HAIR =
  "M-38 4C-48 -24 -38 -57 0 -58C38 -57 48 -24 38 4C37 -14 26 -33 4 -36C-22 -34 -36 -16 -38 4Z";

const spectacled = `
  ${lit(ball(0, -66, 19), silver, 4)}
  ${bust(cocoa, cream)}
  ${face(cocoa)}
  ${eyes("#3A2318")}
  ${nose(cocoa)}
  ${line("M-25 -15Q-17 -20 -9 -16M25 -15Q17 -20 9 -16", silver[1], 3)}
  ${smile("#5A2030")}
  ${lit(SWEPT_HAIR, silver, 3)}
  ${line(`${ball(-16.5, 2, 13)}${ball(16.5, 2, 13)}M-4 0Q0 -3 4 0M-29 -1L-38 -4M29 -1L38 -4`, ink, 2.4)}
  <circle cx="-38" cy="22" r="4" fill="${sun[0]}"/><circle cx="38" cy="22" r="4" fill="${sun[1]}"/>`;

const CURLS = [
  [-38, -14, 11],
  [-41, -30, 13],
  [-31, -46, 14],
  [-14, -55, 15],
  [6, -58, 15],
  [24, -51, 15],
  [37, -36, 14],
  [40, -18, 11],
  [-18, -38, 13],
  [2, -41, 13],
  [21, -37, 13],
]
  .map((curl) => ball(...curl))
  .join("");

const curly = `
  ${bust(peach, lavender)}
  ${face(peach)}
  ${eyes("#3F7A5C")}
  ${nose(peach)}
  ${line("M-26 -13Q-17 -19 -8 -14M26 -13Q17 -19 8 -14", ginger[1], 3)}
  ${line("M-24 16h0M-17 19h0M-28 21h0M24 16h0M17 19h0M28 21h0", peach[1], 3)}
  <path d="M-14 31C-6 34 6 34 14 31C12 42 -12 42 -14 31Z" fill="${white}" stroke="#8A3B32" stroke-width="2"/>
  ${lit(CURLS, ginger, 4)}`;

/** A head and its shoulders, for a round frame. */
const portrait = (backdrop, head) =>
  picture(
    512,
    512,
    `<rect x="-256" y="-256" width="512" height="512" fill="${backdrop}"/>
    ${place(head, 0, -14, { scale: 2.75 })}`,
  );

export const portraits = [
  portrait(lavender[0], longHaired),
  portrait(sun[0], bearded),
  portrait(coral[0], spectacled),
  portrait(sea, curly),
];
