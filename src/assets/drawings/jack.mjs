/*
 * Builds a poster of a figure in mid-jump, arms and legs spread. Limbs are given as points for the
 * right side only and doubled by code. The figure is painted from back to front: legs, shoes,
 * arms, neck, shirt, head.
 */
import { coral, cream, ink, lavender, plum, raven, shaded, umber, white } from "./colours.mjs";
import { face, nose, openEye } from "./face.mjs";
import { poster } from "./scene.mjs";
import { limb, line, lit, mirrored, place } from "./shapes.mjs";
import { shoe } from "./shoe.mjs";

/**
 * Fits strokes and other drawings whose mirrored light does not matter, unlike bothLimbs.
 */
const both = (drawing) => drawing + mirrored(drawing);

/** Limbs of both sides, given those of the right. Mirrored drawings would be lit from the right. */
const bothLimbs = (...right) => {
  // Only x changes sign; the height and the third number, the limb's thickness at that point,
  // stay. The paths of both sides are joined into one string, so lit shades them together.
  const left = right.map((points) => points.map(([x, y, half]) => [-x, y, half]));
  return [...right, ...left].map((points) => limb(...points)).join("");
};

const palm = [270, -706, 18];
/**
 * Tips only: each finger runs from (270, -706) to its tip. That start repeats the palm's position,
 * so a hand that moves needs both changed.
 */
const fingers = [
  [282, -764, 7],
  [304, -760, 7],
  [322, -746, 7],
  [332, -726, 6],
  [250, -740, 7],
];
const arms = bothLimbs(
  [[62, -512, 29], [118, -556, 26], [168, -596, 20], [212, -640, 21], [248, -682, 14], palm],
  ...fingers.map((tip) => [[270, -706, 8], tip]),
);
/**
 * The hips lie 32 from the middle but are 52 thick to each side, so the two legs overlap there,
 * and the shirt painted later covers the joint.
 */
const legs = bothLimbs([
  [32, -318, 52],
  [80, -240, 45],
  [130, -172, 32],
  [176, -112, 33],
  [220, -40, 14],
]);

const shirt =
  "M-76 -312C-74 -350 -60 -380 -60 -415C-62 -450 -82 -470 -88 -500C-90 -532 -66 -546 -32 -550C-20 -538 20 -538 32 -550C66 -546 90 -532 88 -500C82 -470 62 -450 60 -415C60 -380 74 -350 76 -312C50 -292 -50 -292 -76 -312Z";
const hair =
  "M0 -74C14 -84 34 -76 40 -64C56 -60 64 -42 58 -28C66 -12 56 6 40 8C34 -2 36 -18 29 -28C12 -34 -12 -34 -29 -28C-36 -18 -34 -2 -40 8C-56 6 -66 -12 -58 -28C-64 -42 -56 -60 -40 -64C-34 -76 -14 -84 0 -74Z";
const smile = "M-15 27Q0 31 15 27Q13 43 0 43Q-13 43 -15 27Z";

const head = `
  ${face(umber)}
  ${nose(umber)}
  ${place(openEye(ink), -15, 2)}${place(openEye(ink), 15, 2)}
  ${line("M-23 -12Q-15 -17 -7 -13M23 -12Q15 -17 7 -13", raven[1], 3)}
  <path d="${smile}" fill="${white}"/>
  ${lit(hair, raven, 4)}`;

/**
 * The shoes are placed 8 below the ankle point at y -40. The neck reaches up to y -590, behind the
 * head, whose chin is at about -568.
 */
const figure = `
  <ellipse cy="26" rx="260" ry="13" fill="${lavender[1]}"/>
  ${both(line("M352 -452C360 -508 350 -562 328 -610M392 -470C396 -506 392 -542 380 -576", lavender[1], 11))}
  ${lit(legs, plum)}
  ${both(place(shoe(cream, coral[0]), 224, -32, { turn: -8, scale: 1.05 }))}
  ${lit(arms, umber)}
  ${lit(limb([0, -530, 27], [0, -590, 26]), shaded(umber))}
  ${lit(shirt, coral)}
  ${place(head, 0, -630, { scale: 1.22 })}`;

export const jack = poster(lavender[0], place(figure, 0, 322, { scale: 0.88 }));
