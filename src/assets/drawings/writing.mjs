/*
 * Draws a phone with two bubbles across it, the typed line above and the clean one below, on the
 * poster's bright disc. The parts are strings in one shared set of coordinates, painted from back
 * to front.
 */
import { coral, cream, lavender, plum, sun, violet } from "./colours.mjs";
import { poster } from "./scene.mjs";
import { box, line, lit, place } from "./shapes.mjs";

/**
 * Each row is centred on -4, the middle of the screen: six keys reach from -163 to 155, five from
 * -136 to 128.
 */
const keys = [6, 5, 6].flatMap((count, row) =>
  Array.from({ length: count }, (_, i) =>
    box((i - count / 2) * 54 - 1, 144 + row * 56, 48, 48, 11),
  ),
);

/**
 * The screen sits 4 left of the middle because lit leaves 8 of shade at the right: the rim is 22
 * wide on both sides.
 */
const phone = `
  ${lit(box(-196, -316, 392, 664, 56), plum)}
  <path d="${box(-174, -294, 340, 612, 36)}" fill="${violet[0]}"/>
  <path d="${box(-174, 126, 340, 192, 36)}" fill="${violet[1]}"/>
  ${keys.map((key) => lit(key, violet, 4)).join("")}
  <circle cx="-122" cy="-240" r="24" fill="${lavender[0]}"/>
  ${line("M-76 -240H14", lavender[0], 14)}`;

/**
 * The words go in as markup, which lets a tspan such as slip stand among them.
 */
const text = (words, x, y, fill) =>
  `<text x="${x}" y="${y}" font-size="50" fill="${fill}">${words}</text>`;

// The wave has the colour of the element that asks for it.
const slip = `<tspan fill="${coral[0]}" style="text-decoration: underline wavy 5px"><tspan fill="${plum[1]}">tmrw</tspan></tspan>`;

const bolt = `<path d="M8 -46H-22L-36 6H-10L-20 46L34 -14H4L18 -46Z" fill="${sun[0]}"/>`;

/** A line as it was typed, and the clean one that takes its place. */
const drawing = `
  ${phone}
  ${lit(`${box(-186, -168, 374, 110, 48)}M-178 -120L-110 -62L-202 -24Z`, cream)}
  ${text(`see you ${slip}`, -144, -98, plum[1])}
  ${lit(`${box(-152, -26, 480, 110, 48)}M318 20L340 116L244 80Z`, coral)}
  ${text("See you tomorrow", -104, 44, cream[0])}
  ${lit(box(-252, -28, 112, 112, 56), plum)}
  ${place(bolt, -198, 26, { scale: 0.8 })}`;

export const writing = poster(sun[0], drawing);
