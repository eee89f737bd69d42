/*
 * Builds SVG strings from a few shape helpers, which `drawing` wraps in a common frame. Later
 * shapes are painted over earlier ones, so the order of the arguments decides what stands in
 * front. The colours are written into the text when the module loads, so a finished mark can't be
 * recoloured by the one who shows it.
 */
import { homeOnGlow } from "../../ui/glow/glow";
import { homeLook } from "../../ui/look/home-look";

/** Small drawings as SVG text, in a square of 24: beside the title of a section, and on covers. */

const { ink: LIGHT, plate: DARK } = homeOnGlow;
const { coral: CORAL } = homeLook;

/**
 * `fill="none"` is inherited, so a shape without a fill of its own is an outline; `line`, `ring`
 * and `diamond` depend on that. No size is set, so the one who shows the drawing chooses it.
 */
const drawing = (...shapes: string[]) =>
  `<svg viewBox="0 0 24 24" fill="none">${shapes.join("")}</svg>`;

const line = (path: string, colour = LIGHT, width = 1.8) =>
  `<path d="${path}" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * Half of the stroke lies outside the radius: a ring of 9.2 reaches 10.1 from its centre, which
 * must stay within the 12 there are.
 */
const ring = (x: number, y: number, radius: number, colour = LIGHT) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" stroke="${colour}" stroke-width="1.8"/>`;

const dot = (x: number, y: number, radius: number, colour: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}"/>`;

/** Somebody's head and shoulders, with a dark edge that sets them off from whoever stands behind. */
const bust = (x: number, y: number, scale: number, colour: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">
    <circle r="3.7" fill="${colour}" stroke="${DARK}" stroke-width="1.4"/>
    <path d="M0 4.4c4.3 0 7.2 2.6 7.2 7a1.2 1.2 0 0 1-1.2 1.2H-6a1.2 1.2 0 0 1-1.2-1.2c0-4.4 2.9-7 7.2-7z" fill="${colour}" stroke="${DARK}" stroke-width="1.4"/>
  </g>`;

/**
 * The path reaches exactly 1 from its centre, so the scale is the radius: 4.4 at x 18.4 spans 14
 * to 22.8.
 */
const sparkle = (x: number, y: number, radius: number, colour: string) =>
  `<path transform="translate(${x} ${y}) scale(${radius})" d="M0-1C.12-.34.34-.12 1 0 .34.12.12.34 0 1-.12.34-.34.12-1 0-.34-.12-.12-.34 0-1z" fill="${colour}"/>`;

/**
 * Here `x` and `y` are the upper left corner, whereas the round shapes and `diamond` take their
 * centre.
 */
const tile = (x: number, y: number, colour: string, opacity = 1) =>
  `<rect x="${x}" y="${y}" width="8.4" height="8.4" rx="2.4" fill="${colour}" opacity="${opacity}"/>`;

const diamond = (x: number, y: number, colour: string) =>
  `<rect x="-5" y="-5" width="10" height="10" rx="1.2" transform="translate(${x} ${y}) rotate(45)" stroke="${colour}" stroke-width="2"/>`;

/** A game pad. */
export const gamesMark = drawing(
  `<rect x="1.5" y="5.5" width="21" height="13" rx="6.5" fill="${LIGHT}"/>`,
  line("M8 9.4v5.2M5.4 12h5.2", DARK, 2),
  dot(15, 13.7, 1.6, CORAL),
  dot(18.2, 10.4, 1.6, CORAL),
);

/**
 * The coral figure comes first, so the dark edge of the light one cuts into it.
 */
export const roomsMark = drawing(bust(17, 9.6, 0.78, CORAL), bust(9, 8, 1, LIGHT));

/**
 * The centres lie about 6.5 apart and the sides are 10 long, so the two outlines cross.
 */
export const battleMark = drawing(diamond(9.7, 14.3, CORAL), diamond(14.3, 9.7, LIGHT));

/**
 * The scale thins the dark edge as well: at 0.7 its 1.4 becomes 0.98.
 */
export const fightersMark = drawing(bust(17, 9.8, 0.7, CORAL), bust(9.2, 8.2, 0.92, LIGHT));

/** A written page. */
export const contentMark = drawing(
  line(
    "M6.5 2.8h7.8l4.7 4.7v12.2a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 5 19.7V4.3a1.5 1.5 0 0 1 1.5-1.5z",
  ),
  line("M8.6 12h6.8M8.6 16h3.6", CORAL, 2),
);

/** A film. */
export const clipCover = drawing(
  `<rect x="1.9" y="4.9" width="20.2" height="14.2" rx="3.4" stroke="${LIGHT}" stroke-width="1.8"/>`,
  `<path d="M10 8.9v6.2l5.2-3.1z" fill="${CORAL}" stroke="${CORAL}" stroke-width="1.4" stroke-linejoin="round"/>`,
);

/**
 * Tiles of 8.4 at 2.8 and 12.8 leave a gap of 1.6 between them and an equal margin of 2.8 at both
 * ends.
 */
export const curatorixMark = drawing(
  tile(2.8, 2.8, LIGHT),
  tile(12.8, 2.8, LIGHT, 0.45),
  tile(2.8, 12.8, LIGHT, 0.45),
  tile(12.8, 12.8, CORAL),
);

/** A pencil. */
export const writeMark = drawing(
  line("M3.8 20.2l1.2-4.8L16.2 4.2a2 2 0 0 1 2.8 0l.8.8a2 2 0 0 1 0 2.8L8.6 19z"),
  line("M14.3 7.3l2.4 2.4", CORAL, 2.2),
);

/** A compass. */
export const exploreMark = drawing(
  ring(12, 12, 9.2),
  `<path d="M16.6 7.4l-2.5 6.7-6.7 2.5 2.5-6.7z" fill="${CORAL}" stroke="${CORAL}" stroke-linejoin="round"/>`,
  dot(12, 12, 1.3, LIGHT),
);

/**
 * These figures are outlines that can't cover each other. The coral one therefore has only its
 * outer shoulder, which starts at 17.6, past the light one's end at 15.
 */
export const friendsCover = drawing(
  ring(17.2, 9.4, 2.5, CORAL),
  line("M17.6 14.3c2.3.2 3.9 1.8 4.3 4.5", CORAL),
  ring(8.6, 8, 3.5),
  line("M2.2 19.4c.4-3.7 3-5.8 6.4-5.8s6 2.1 6.4 5.8"),
);

/** A speech bubble in which something new begins. */
export const suggestMark = drawing(
  line("M12.4 4.4H5.9a3 3 0 0 0-3 3v6.8a3 3 0 0 0 3 3h1.3v3.9l4.7-3.9h5.2a3 3 0 0 0 3-3v-2.4"),
  sparkle(18.4, 5.6, 4.4, CORAL),
);

/**
 * The dark sparkle must follow the disc, or the disc would hide it.
 */
export const assistantCover = drawing(dot(12, 12, 10.4, CORAL), sparkle(12, 12, 7.4, DARK));

/** A switch that is on. */
export const setupMark = drawing(
  `<rect x="1.9" y="5.9" width="20.2" height="12.2" rx="6.1" stroke="${LIGHT}" stroke-width="1.8"/>`,
  dot(16, 12, 3.6, CORAL),
);
