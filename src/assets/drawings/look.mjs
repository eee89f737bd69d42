/*
 * Shows a head turning to the right: a pale front view stays behind on the left, and a
 * full-coloured profile is painted over it. An arrow above links the two. Both use heads of the
 * same scale, so one factor enlarges everything.
 */
import { lavender, raven, sun, umber } from "./colours.mjs";
import { face, nose, shirt } from "./face.mjs";
import { profile } from "./profile.mjs";
import { onDisc, poster } from "./scene.mjs";
import { line, lit, place } from "./shapes.mjs";

/**
 * Close to the poster's sun tone, so that the earlier pose recedes.
 */
const ghost = ["#F4A300", "#E59200"];
const faint = "#C47A00";
const cap =
  "M-38 0C-44 -20 -40 -56 0 -58C40 -56 44 -20 38 0C37 -12 34 -22 28 -28C10 -22 -14 -26 -24 -34C-30 -26 -37 -14 -38 0Z";

const before = `
  ${face(ghost)}
  ${nose(ghost)}
  <ellipse cx="-16" cy="1" rx="3.5" ry="5" fill="${faint}"/><ellipse cx="16" cy="1" rx="3.5" ry="5" fill="${faint}"/>
  ${line("M-24 -12Q-16 -18 -8 -13M24 -12Q16 -18 8 -13M-9 34H9", faint, 3)}
  ${lit(cap, ["#D98800", "#D98800"], 3)}`;

/** The neck of a head that is turned to the right, in whose shade it lies. */
const neck = `
  <path d="M-23 14L25 40C20 52 20 64 24 71C27 75 30 77.5 34 79C20 95 -20 95 -34 79C-27 76 -24 72 -23 66C-21 50 -22 30 -23 14Z" fill="${umber[0]}"/>
  <path d="M-8 20L25 40C21 50 20 58 21 66C6 64 -12 50 -16 26Z" fill="${umber[1]}"/>
  ${line("M-14 40C-10 56 -4 68 3 78", umber[1], 2.4)}`;

/**
 * The front view is centred at x -28 and the profile at 24, so the profile hides only the right
 * part of the first face.
 */
const head = `
  ${place(before, -28, 0)}
  ${place(shirt(lavender, neck), 17, 0)}
  ${place(profile(umber, raven), 24, 0)}
  ${line("M-34 -66C-16 -73 6 -73 28 -65M20 -72L29 -65L18.5 -61", sun[1], 2.6)}`;

export const look = poster(sun[0], onDisc(place(head, 0, -40, { scale: 4.1 })));
