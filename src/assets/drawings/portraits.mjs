/*
 * Makes four cartoon characters and uses them twice: as still portraits, and as functions that
 * draw a squat at a given time. A head is a string made of a body shape and shared eyes, cheeks
 * and mouths. The table of people joins each head with a ground and a top, and both exports read
 * from it, so a new row adds to both.
 */
import { coral, cream, ink, lavender, leaf, plum, sun, violet, white } from "./colours.mjs";
import { scene } from "./scene.mjs";
import { inside, line, lit, mirrored, picture, place } from "./shapes.mjs";

const sea = ["#4DB6AC", "#2F8F8B"];

const both = (drawing) => drawing + mirrored(drawing);
/**
 * Starts at the circle's left edge and returns there in two half arcs, as path data that can be
 * joined with others.
 */
const ball = (x, y, r) => `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/** Eyes, of which the highlights lie on the side of the light. */
const openEyes = [-62, 62]
  .map(
    (x) => `<ellipse cx="${x}" cy="0" rx="19" ry="25" fill="${ink}"/>
    <circle cx="${x - 6}" cy="-9" r="7.5" fill="${white}"/>`,
  )
  .join("");
const happyEyes = both(line("M40 8C48 -18 76 -18 84 8", ink, 12));
const cheeks = (colour) => both(`<ellipse cx="104" cy="40" rx="22" ry="14" fill="${colour}"/>`);
const smile = line("M-24 38Q0 62 24 38", ink, 11);
const laugh = inside(
  "M-36 32Q0 40 36 32C36 80 -36 80 -36 32Z",
  `<rect x="-40" y="30" width="80" height="60" fill="${ink}"/>
  <ellipse cy="71" rx="21" ry="14" fill="${coral[0]}"/>`,
);
/**
 * The bridge runs from -18 to 18, the inner edges of the lenses: 62 - 44 = 18.
 */
const glasses = line(`${ball(-62, 0, 44)}${ball(62, 0, 44)}M-18 -6Q0 -16 18 -6`, ink, 9);

const ROUND =
  "M0 -138C96 -138 164 -76 164 8C164 96 92 136 0 136C-92 136 -164 96 -164 8C-164 -76 -96 -138 0 -138Z";

/**
 * Their lower ends lie below the top of ROUND, which is painted over them.
 */
const LEAVES =
  "M-4 -120C-8 -160 -44 -190 -92 -186C-88 -142 -50 -118 -4 -128ZM4 -126C4 -172 44 -206 96 -196C92 -150 52 -118 4 -120Z";
const sprout = `
  ${lit(LEAVES, leaf, 6)}
  ${lit(ROUND, coral, 14)}
  ${cheeks(coral[1])}${openEyes}${smile}`;

/**
 * Eight puffs form the rim and the last, of radius 120, fills the middle. Joined into one path,
 * they get a single shading instead of one for each.
 */
const PUFFS = [
  [-108, 62, 66],
  [-122, -22, 62],
  [-66, -92, 66],
  [24, -106, 70],
  [106, -56, 66],
  [126, 26, 58],
  [84, 82, 58],
  [0, 84, 66],
  [0, 0, 120],
]
  .map((puff) => ball(...puff))
  .join("");
const cloud = `
  ${lit(PUFFS, lavender, 14)}
  ${cheeks(lavender[1])}${happyEyes}${laugh}`;

/**
 * As wide as ROUND and almost as deep, so the shared features fit without being moved.
 */
const FLAME =
  "M36 -212C44 -150 164 -110 164 16C164 98 92 138 0 138C-92 138 -164 98 -164 16C-164 -58 -122 -92 -92 -132C-82 -104 -70 -94 -50 -90C-8 -108 30 -150 36 -212Z";
const flame = `
  ${lit(FLAME, sun, 14)}
  ${cheeks(sun[1])}${openEyes}${laugh}`;

/**
 * The smile is lowered by 22, from y 38 to 60, to clear the glasses, which reach down to 44 and
 * half a stroke more.
 */
const eared = `
  ${lit(ball(-112, -112, 54) + ball(112, -112, 54), sea, 10)}
  ${both(`<circle cx="112" cy="-110" r="26" fill="${sea[1]}"/>`)}
  ${lit(ROUND, sea, 14)}
  ${cheeks(sea[1])}${openEyes}${glasses}${place(smile, 0, 22)}`;

const SHOULDERS = "M-190 300C-190 170 -110 120 0 120C110 120 190 170 190 300Z";

/** Some who could be anybody: the colour behind each, that of their top, and their head. */
const people = [
  [sun[0], plum, cloud],
  [lavender[0], cream, sprout],
  [violet[0], coral, flame],
  [cream[0], sun, eared],
];

/** For a round frame. */
export const portraits = people.map(([ground, top, head]) =>
  picture(
    512,
    512,
    `<rect x="-256" y="-256" width="512" height="512" fill="${ground}"/>
    ${lit(SHOULDERS, top, 12)}
    ${place(head, 0, 16, { scale: 1.12 })}`,
  ),
);

/**
 * Seconds for one squat. WORKOUT is two of them because the sway needs both to complete its cycle.
 */
const SQUAT = 2.5;
/** In seconds; after it they begin anew. */
export const WORKOUT = 2 * SQUAT;

/** The same people before the cameras of their phones, where they squat. */
export const workouts = people.map(([, top, head]) => (time) => {
  // Runs smoothly from 0 standing to 1 at the lowest point and back: 0 at 0 s, 1 at 1.25 s, 0
  // again at 2.5 s.
  const depth = (1 - Math.cos((2 * Math.PI * time) / SQUAT)) / 2;
  // Peaks at 1 in the first squat, at 1.25 s, and at -1 in the second, at 3.75 s, so they lean to
  // alternate sides. At 5 s it is back at 0 together with depth, which lets the clip repeat
  // without a jump.
  const sway = Math.sin((2 * Math.PI * time) / WORKOUT);
  // The top runs down to 1200 so that its end stays out of view: 1200 * 0.7 - 190 = 650, beyond
  // the lower edge at 480. The hands rise from y 250 to 60 as the body sinks.
  const figure = `
    ${lit("M-190 1200V300C-190 170 -110 120 0 120C110 120 190 170 190 300V1200Z", top, 12)}
    ${place(head, 0, 16 + 14 * depth, { turn: 4 * sway, scale: 1.12 })}
    ${both(lit(ball(214, 250 - 190 * depth, 50), top, 10))}`;
  return scene(720, 960, place(figure, 12 * sway, 90 * depth - 190, { scale: 0.7 }));
});
