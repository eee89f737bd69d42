import { inside, picture } from "./shapes.mjs";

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

/** The same drawing, from another place and another distance. */
const seen = (drawing, left, top, width, height) =>
  drawing.replace(/viewBox="[^"]*"/, `viewBox="${left} ${top} ${width} ${height}"`);

/**
 * A bright disc in the upper half of a picture that covers cards and whole screens alike. Cards cut off
 * its foot, on which a whole screen has its words. A phone shows 450 to the left and right of the origin.
 * The ground goes on beyond the edges: what ends on them is drawn otherwise by each version of a browser.
 */
export const poster = (disc, drawing) =>
  seen(
    scene(2000, 3100, `<circle r="360" fill="${disc}"/>${drawing}`),
    ...[-978, -592, 1956, 2116],
  );

/** Lets a drawing end with the disc at its foot, and rise above it. */
export const onDisc = (drawing) => inside("M-360 -560H360V0A360 360 0 0 1 -360 0Z", drawing);

/** A poster with its disc in the middle, for cards with a word at their foot. */
export const centred = (drawing) => seen(drawing, -780, -844, 1560, 1688);

/** What a small card shows of a poster: little more than its disc. */
export const closeUp = (drawing) => seen(drawing, -588, -400, 1176, 800);
