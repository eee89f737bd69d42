/*
 * Draws a woman squatting, seen from the side, out of limbs given as points with a thickness. The
 * far arm and leg are painted first and in shaded tones, then neck, trunk and the near limbs over
 * them, which gives the depth.
 */
import { coral, cream, plum, raven, shaded, sun, umber } from "./colours.mjs";
import { profile } from "./profile.mjs";
import { poster } from "./scene.mjs";
import { limb, line, lit, place } from "./shapes.mjs";
import { shoe } from "./shoe.mjs";

/**
 * The short second limb is a thumb. Joined into one path, both get a single shade from lit, with
 * no edge where they meet.
 */
const farArm =
  limb(
    [26, -342, 24],
    [95, -354, 21],
    [158, -360, 17],
    [215, -368, 18],
    [262, -376, 11],
    [290, -379, 13],
    [326, -380, 6],
  ) + limb([278, -372, 7], [304, -360, 5]);
/**
 * Thigh and shin share the knee at 114, -204, so bend them there together.
 */
const farLeg =
  limb([-88, -192, 46], [5, -202, 41], [114, -204, 29]) +
  limb([114, -204, 28], [92, -140, 31], [34, -40, 15]);
const nearArm =
  limb(
    [20, -340, 28],
    [90, -345, 24],
    [152, -346, 18],
    [210, -352, 19],
    [258, -358, 12],
    [288, -359, 14],
    [326, -356, 6],
  ) + limb([274, -352, 7], [302, -337, 5]);
const nearLeg =
  limb([-108, -190, 51], [-10, -194, 45], [89, -198, 31]) +
  limb([89, -198, 30], [62, -140, 34], [0, -38, 16]);
const trunk = limb([-80, -212, 49], [-52, -268, 43], [-8, -328, 49], [34, -366, 27]);
const ponytail =
  "M-36 -34C-58 -44 -80 -30 -84 -4C-86 14 -92 22 -102 28C-84 34 -62 24 -56 2C-53 -12 -46 -16 -36 -16Z";

const figure = `
  <ellipse cx="10" cy="2" rx="190" ry="13" fill="${sun[1]}"/>
  ${line("M-170 -398C-192 -352 -200 -310 -200 -262M-214 -372C-230 -335 -236 -305 -236 -270", sun[1], 9)}
  ${lit(farArm, shaded(umber))}
  ${lit(farLeg, shaded(plum))}
  ${place(shoe(shaded(cream), coral[1]), 34, -30)}
  ${lit(limb([40, -380, 24], [64, -430, 21]), shaded(umber))}
  ${lit(trunk, coral)}
  ${lit(nearLeg, plum)}
  ${place(shoe(cream, coral[0]), 0, -30)}
  ${lit(nearArm, umber)}
  ${place(lit(ponytail, raven, 4) + profile(umber, raven), 84, -440, { turn: 6, scale: 1.08 })}`;

/**
 * The soles are at the figure's 0, so 322 is where the floor lies in the poster.
 */
export const squat = poster(sun[0], place(figure, -52, 322, { scale: 1.2 }));
