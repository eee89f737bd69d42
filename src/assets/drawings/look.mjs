import { lavender, raven, sun, umber } from "./colours.mjs";
import { bust, face, nose } from "./face.mjs";
import { profile } from "./profile.mjs";
import { poster } from "./scene.mjs";
import { line, lit, place } from "./shapes.mjs";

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

const head = `
  ${place(before, -28, 0)}
  ${place(bust(umber, lavender), 12, 0)}
  ${place(profile(umber, raven), 24, 0)}
  ${line("M-34 -66C-16 -73 6 -73 28 -65M20 -72L29 -65L18.5 -61", sun[1], 2.6)}`;

export const look = poster(sun[0], place(head, 0, 0, { scale: 4.55 }));
