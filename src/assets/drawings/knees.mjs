/*
 * Draws a runner from the side with one knee raised. What is far from the viewer is painted first
 * and in shaded tones, then trunk, near leg, near arm and head follow. Mixing up that order would
 * put the far limbs in front of the body.
 */
import { cocoa, coral, cream, lavender, plum, raven, shaded } from "./colours.mjs";
import { profile } from "./profile.mjs";
import { poster } from "./scene.mjs";
import { limb, line, lit, place } from "./shapes.mjs";
import { shoe } from "./shoe.mjs";

/**
 * The two halves of a bent limb share the point at the joint, here (104, -470), so that they meet
 * without a gap. The near arm and the near leg are built alike, and moving a joint means changing
 * both halves.
 */
const farArm =
  limb([12, -545, 30], [62, -502, 27], [104, -470, 22]) +
  limb([104, -470, 22], [140, -512, 23], [166, -566, 14], [176, -590, 21]);
const farLeg = limb([-4, -345, 52], [12, -265, 44], [16, -192, 31], [2, -135, 36], [6, -38, 17]);
const farShorts =
  "M-62 -370L56 -370C62 -320 66 -280 66 -236C34 -226 -4 -226 -34 -236C-44 -280 -56 -320 -62 -370Z";
const trunk = limb([-2, -365, 57], [-4, -415, 51], [4, -490, 60], [12, -560, 36]);
/**
 * The ankle is at (156, -256) and the shoe is placed at (156, -248). The far shoe keeps the same
 * distance of 8 from its ankle, so a moved foot needs its shoe moved too.
 */
const nearLeg =
  limb([98, -398, 28], [128, -413, 42], [178, -432, 32]) +
  limb([178, -432, 31], [160, -362, 37], [156, -256, 17]);
const nearShorts =
  "M-62 -372C-62 -400 -50 -414 -30 -416L46 -416C72 -434 92 -446 116 -456C132 -430 140 -396 138 -364C104 -346 70 -322 42 -306C-6 -284 -60 -310 -62 -372Z";
const nearArm =
  limb([2, -540, 33], [-46, -506, 28], [-92, -474, 22]) +
  limb([-92, -474, 22], [-42, -460, 24], [16, -452, 14], [40, -452, 21]);

const figure = `
  <ellipse cx="20" cy="2" rx="150" ry="13" fill="${coral[1]}"/>
  ${line("M256 -212C276 -262 280 -320 268 -374M296 -232C310 -272 312 -312 306 -350", coral[1], 11)}
  ${lit(farArm, shaded(cocoa))}
  ${lit(farLeg, shaded(cocoa))}
  ${place(shoe(shaded(cream), lavender[1]), 6, -30, { scale: 1.05 })}
  ${lit(farShorts, shaded(plum))}
  ${lit(limb([14, -570, 31], [28, -630, 28]), shaded(cocoa))}
  ${lit(trunk, lavender)}
  ${lit(nearLeg, cocoa)}
  ${place(shoe(cream, lavender[0]), 156, -248, { turn: 8, scale: 1.05 })}
  ${lit(nearShorts, plum)}
  ${lit(nearArm, cocoa)}
  ${place(profile(cocoa, raven), 36, -664, { scale: 1.28 })}`;

/**
 * The strokes reach right to about 310 and the near elbow left to about -114, so the shift by -58
 * brings the figure nearer to the middle.
 */
export const knees = poster(coral[0], place(figure, -58, 336, { scale: 0.94 }));
