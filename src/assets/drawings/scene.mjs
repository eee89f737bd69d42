import { picture } from "./shapes.mjs";

const RINGS = [
  [1100, "#5A4670"],
  [860, "#665179"],
  [650, "#715A84"],
  [480, "#80688F"],
];

/** A picture in the middle of which rings of dusky violet light up. */
export const scene = (width, height, drawing) =>
  picture(
    width,
    height,
    `<rect x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" fill="#4E3C63"/>
    ${RINGS.map(([radius, fill]) => `<circle r="${radius}" fill="${fill}"/>`).join("")}
    ${drawing}`,
  );

/**
 * A bright disc in the middle of a picture that covers cards and whole screens alike. A phone shows 360
 * to the left and right of the origin; the widest card 365 above and below it, of which the lowest 150
 * lie under its title.
 */
export const poster = (disc, drawing) =>
  scene(1560, 1688, `<circle r="360" fill="${disc}"/>${drawing}`);

/** What a small card shows of a poster: little more than its disc. */
export const closeUp = (drawing) =>
  drawing.replace(/viewBox="[^"]*"/, 'viewBox="-588 -400 1176 800"');
