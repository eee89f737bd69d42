/*
 * Composes the app's icons, logos and login banner from the mark and the wordmark. An icon is a
 * clipped square with one ground colour, three circles on it and the mark on top. Drawings are
 * sized in their own units around the origin; the pixels are set where pictures.mjs lists them.
 */
import { coral, cream, ink, sun } from "./colours.mjs";
import { mark } from "./mark.mjs";
import { scene } from "./scene.mjs";
import { box, inside, picture, place } from "./shapes.mjs";
import { wordmark } from "./wordmark.mjs";

/**
 * The inks go to mark and wordmark, which must stand out from the ground beneath.
 */
const onDark = { bolt: sun[0], letter: cream[0] };
const onLight = { bolt: coral[0], letter: ink };

/** Grounds of the icon, from the dark corner to the light in the upper left. */
const violet = ["#3A2A55", "#5A3F86", "#6C4C9C", "#7F5CB2"];
/**
 * Not a [light, shade] pair: the first colour fills the square, the others fill circles of radius
 * 74, 54 and 34, painted from large to small so that each stays visible as a ring.
 */
const red = ["#C4224C", "#E63A60", "#F4466A", "#FF5C7A"];
const dark = ["#120D1A", "#1C1626", "#261E33", "#312844"];
const light = ["#DDD3DF", "#EFE8E6", "#F7F2EA", "#FFFDF9"];

const SQUARE = 0;
const ROUNDED = 22;
/**
 * Half of the icon's side of 100, which rounds the box into a full circle.
 */
const CIRCLE = 50;

/** The icon, 100 by 100 around the origin. */
const icon = ([corner, ...rings], inks, radius) =>
  inside(
    box(-50, -50, 100, 100, radius),
    `<rect x="-50" y="-50" width="100" height="100" fill="${corner}"/>
    ${rings.map((fill, i) => `<circle cx="-18" cy="-26" r="${74 - 20 * i}" fill="${fill}"/>`).join("")}
    ${place(mark(inks), 0, 0, { scale: 0.74 })}`,
  );

export const iconSquare = picture(100, 100, icon(violet, onDark, SQUARE));
export const iconRoundedRed = picture(100, 100, icon(red, onDark, ROUNDED));
export const iconRoundedDark = picture(100, 100, icon(dark, onDark, ROUNDED));
export const iconRoundedLight = picture(100, 100, icon(light, onLight, ROUNDED));
export const iconCircle = picture(100, 100, icon(violet, onDark, CIRCLE));
export const markOnDark = picture(100, 100, mark(onDark));

export const wordmarkOnLight = picture(660, 216, wordmark(onLight));
export const wordmarkOnDark = picture(660, 216, wordmark(onDark));

const tile = icon(violet, onDark, ROUNDED);
/**
 * At 1.6 the tile is 160 high in a picture of 180, and reaches from x -420 to -260, 10 short of
 * the left edge at -430.
 */
export const logo = picture(
  860,
  180,
  place(tile, -340, 0, { scale: 1.6 }) + place(wordmark(onLight), 90, 0),
);
export const logoStacked = picture(
  660,
  480,
  place(tile, 0, -80, { scale: 2.6 }) + place(wordmark(onLight), 0, 150),
);
export const loginBanner = scene(
  1200,
  480,
  place(mark(onDark), 0, -70, { scale: 2.2 }) + place(wordmark(onDark), 0, 120, { scale: 0.9 }),
);
