/*
 * Draws a received message, a reply and a keyboard with three suggestions above its keys. All keys
 * come from one grid, measured in columns that may be fractions.
 */
import { coral, cream, ink, lavender, plum, sun, violet } from "./colours.mjs";
import { mark } from "./mark.mjs";
import { scene } from "./scene.mjs";
import { box, line, lit, place } from "./shapes.mjs";

const KEY = 80;
const STEP = KEY + 12;

/**
 * For column 7.5 in row 1, x is -457 + 7.5 * 92 = 233 and y is 104 + 88 = 192. Rows are 88 apart
 * and keys 76 high, which leaves the same gap of 12 as between columns.
 */
const key = (column, row, width = KEY) => box(-457 + column * STEP, 104 + row * 88, width, 76, 16);
const row = (y, from, count) => Array.from({ length: count }, (_, i) => key(from + i, y));
/**
 * The middle row is indented by half a key and stops after seven, because the wide sun-coloured
 * key fills columns 7.5 to 9.5. That key is 172 wide, so its middle is at x 319, where the mark is
 * placed.
 */
const keys = [...row(0, 0, 10), ...row(1, 0.5, 7), ...row(2, 0, 10)];

/** A message, what the keyboard suggests, and the answer that was sent. */
const drawing = `
  ${lit(box(-460, -300, 470, 124, 44), cream, 6)}
  ${line("M-412 -256H-60M-412 -220H-190", plum[0], 14)}
  ${lit(box(40, -146, 420, 90, 44), coral, 6)}
  ${line("M92 -101H350", cream[0], 14)}
  ${lit(box(-500, -16, 1000, 420, 48), plum, 8)}
  ${lit(box(-457, 14, 286, 66, 33), violet, 5)}
  ${line("M-400 47H-230", lavender[0], 12)}
  ${lit(box(-147, 14, 294, 66, 33), coral, 5)}
  ${line("M-92 47H92", cream[0], 12)}
  ${lit(box(171, 14, 286, 66, 33), violet, 5)}
  ${line("M228 47H380", lavender[0], 12)}
  ${keys.map((path) => lit(path, violet, 5)).join("")}
  ${lit(key(7.5, 1, STEP + KEY), sun, 5)}
  ${place(mark({ bolt: ink, letter: ink }), 319, 229, { scale: 0.6 })}`;

export const heroBanner = scene(1200, 675, drawing);
