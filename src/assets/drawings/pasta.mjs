/*
 * Paints a plate of pasta from above as circles stacked from the outside in, with sauce and two
 * basil leaves on top.
 */
import { coral, cream, leaf, sun } from "./colours.mjs";
import { scene } from "./scene.mjs";
import { line, lit, place } from "./shapes.mjs";

/**
 * Two half arcs, since a single SVG arc that ends where it starts draws nothing.
 */
const disc = (radius) =>
  `M${-radius} 0a${radius} ${radius} 0 1 1 ${2 * radius} 0a${radius} ${radius} 0 1 1 ${-2 * radius} 0z`;

/**
 * Radii step by 20, the width of the stroke, so the rings touch: 92 covers 82 to 102, and 72
 * covers 62 to 82. The tones alternate.
 */
const strands = [92, 72, 52, 32, 12].map(
  (radius, i) => `<circle r="${radius}" fill="none" stroke="${sun[i % 2]}" stroke-width="20"/>`,
);

const basil = lit("M0 -36C30 -20 30 20 0 36C-30 20 -30 -20 0 -36Z", leaf, 5);

/** A plate of it, from above. */
export const pasta = scene(
  400,
  400,
  `${lit(disc(172), cream, 12)}
  ${line("M-122 0a122 122 0 1 1 244 0a122 122 0 1 1 -244 0", cream[1], 6)}
  ${strands.join("")}
  ${place(lit(disc(38), coral), -14, -8)}
  ${place(basil, 22, -22, { turn: 48 })}
  ${place(basil, 30, 26, { turn: 118, scale: 0.8 })}`,
);
