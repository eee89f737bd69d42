import { openEyes, shutEyes, womanWith } from "./blink.mjs";
import { cocoa, coral, lavender, raven, sun } from "./colours.mjs";
import { bust, face, nose } from "./face.mjs";
import { beard, hair } from "./laugh.mjs";
import { scene } from "./scene.mjs";
import { box, inside, line, lit, place } from "./shapes.mjs";

export const SECONDS = 30;
/** When he blinks. */
const LOST = 21;

/** A clock ticks, and a bell rings at the end of the contest. */
export const SOUND = [
  "0.12*sin(2*PI*1320*t)*exp(-60*mod(t\\,1))",
  `0.3*sin(2*PI*660*t)*exp(-2.5*(t-${LOST}))*gte(t\\,${LOST})`,
].join("+");

const man = (eyes, mouth) => `
  ${bust(cocoa, sun)}
  ${face(cocoa)}
  ${lit(beard, raven, 3)}
  ${nose(cocoa)}
  ${eyes}
  ${line("M-28 -13Q-18 -20 -7 -15M28 -13Q18 -20 7 -15", raven[1], 3.6)}
  ${line(mouth, coral[1], 3.4)}
  ${lit(hair, raven, 3)}`;

/** One of the two, in their half of the picture. */
const half = (y, disc, head, time) =>
  place(
    inside(
      box(-340, -300, 680, 600, 40),
      `<rect x="-340" y="-300" width="680" height="600" fill="${disc[0]}"/>
      ${place(head, 6 * Math.sin(time * 1.3), 20 + 5 * Math.sin(time * 2.1), { scale: 3.6 })}`,
    ),
    0,
    y,
  );

/** Two people stare at each other, until one of them blinks. */
export function contest(time) {
  const isOver = time >= LOST;
  const isShut = isOver && (time - LOST) % 2.4 < 0.35;
  const his = man(isShut ? shutEyes : openEyes, isOver ? "M-10 36Q0 30 10 36" : "M-9 34H9");
  const hers = womanWith(isOver && (time - LOST) % 3 > 2.7 ? shutEyes : openEyes);
  return scene(720, 1280, half(-310, lavender, hers, time) + half(310, coral, his, time + 2));
}
