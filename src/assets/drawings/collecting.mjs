/*
 * Shows saved pages on a shelf and another one above them. Each page comes from save, which takes
 * a small picture drawn in the page's own coordinates, not around the origin. The order in the
 * final string decides which page overlaps which.
 */
import { coral, cream, lavender, plum, sun, violet } from "./colours.mjs";
import { poster } from "./scene.mjs";
import { box, inside, line, lit, place } from "./shapes.mjs";

/** A saved page that stands on its lower edge: a picture, and two lines below it. */
function save(tone, sky, picture) {
  // Its middle is at (-4, -163), so pictures have to be drawn around that point. Grounds such as
  // the hills run past its edges, from x -100 to 100, to leave no gap at the sides.
  const window = box(-82, -236, 156, 146, 16);
  return `
    ${lit(box(-104, -258, 208, 258, 28), tone)}
    ${inside(window, `<path d="${window}" fill="${sky}"/>${picture}`)}
    ${line("M-74 -58H52M-74 -30H-6", sky, 12)}`;
}

const hills = `
  <circle cx="30" cy="-186" r="24" fill="${sun[0]}"/>
  <path d="M-100 -120C-60 -190 -30 -170 0 -130C24 -160 56 -160 100 -110V-60H-100Z" fill="${violet[0]}"/>
  <path d="M-100 -104C-50 -136 10 -120 100 -96V-60H-100Z" fill="${plum[1]}"/>`;

const bowl = `
  ${line("M-26 -178C-38 -192 -14 -202 -26 -218M8 -178C-4 -192 20 -202 8 -218", cream[0], 8)}
  ${lit("M-62 -164H54C54 -126 32 -104 -4 -104C-40 -104 -62 -126 -62 -164Z", coral, 6)}`;

const film = `
  <circle cx="-4" cy="-163" r="44" fill="${plum[1]}"/>
  <path d="M-16 -184C-16 -188 -12 -190 -9 -188L19 -168C23 -165 23 -161 19 -158L-9 -138C-12 -136 -16 -138 -16 -142Z" fill="${cream[0]}"/>`;

/**
 * Its page is placed at y -122 while the middle page on the shelf ends at 170 - 258 = -88, which
 * leaves a gap of about 34 between them.
 */
const heart = `<path d="M-4 -112C-60 -148 -58 -206 -26 -206C-14 -206 -7 -199 -4 -190C-1 -199 6 -206 18 -206C50 -206 52 -148 -4 -112Z" fill="${coral[0]}"/>`;

/**
 * The feet come first, so that the plank hides their upper 18 units. The plank's top is at y 0, so
 * a shelf and a page placed at the same y, here 170, touch.
 */
const shelf = `
  ${lit(`${box(-236, 26, 36, 74, 12)}${box(200, 26, 36, 74, 12)}`, violet, 6)}
  ${lit(box(-338, 0, 676, 44, 18), plum)}`;

/** Saves that lean on each other on their shelf, and one more that comes down to them. */
const drawing = `
  ${place(shelf, 0, 170)}
  ${place(save(lavender, violet[0], film), 4, 170)}
  ${place(save(cream, lavender[0], hills), -178, 170, { turn: -6 })}
  ${place(save(plum, sun[0], bowl), 190, 168, { turn: 7 })}
  ${line("M-134 -250V-196M-170 -216V-180M142 -250V-196M178 -216V-180", coral[1], 10)}
  ${place(save(cream, sun[0], heart), 0, -122, { turn: 5, scale: 0.86 })}`;

export const collecting = poster(coral[0], drawing);
