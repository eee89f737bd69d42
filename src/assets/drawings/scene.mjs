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
 * A phone's whole screen with a bright disc in the middle. Cards show little more than the disc's
 * middle: what tells the story stands within 190 above and below the origin.
 */
export const poster = (disc, drawing) =>
  scene(780, 1688, `<circle r="360" fill="${disc}"/>${drawing}`);
