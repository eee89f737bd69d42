/*
 * Draws still lifes, a bicycle and a cinema as SVG strings on a square of 1200. Motifs with a
 * table paint it first and then add things from back to front; many shapes count on a later one to
 * hide a foot or a lower half. The dice vary details such as a needle or a tilt, while the other
 * coordinates are fixed and fit each other, so shifting one part means shifting its neighbours.
 */
import { box, type Colours, circle, line, type Motif, oval, repeat, shape } from "./shapes";

/** What still lifes stand on. */
function table({ deep, dark }: Colours): string {
  return box(0, 820, 1200, 380, deep) + box(0, 820, 1200, 16, dark);
}

function steam({ light }: Colours, x: number): string {
  // Three wisps, at x - 80, x and x + 80. The curve uses relative commands, so only its start
  // differs; it climbs from y 430 to 190.
  return repeat(3, (index) =>
    line(
      `M${x - 80 + index * 80} 430 c-40 -50 40 -80 0 -130 s30 -70 0 -110`,
      light,
      14,
      'opacity=".7"',
    ),
  );
}

/**
 * The noodles start between x 380 and 520 and end by 760, inside the soup. The bowl's front is
 * painted after them and covers the lower part of the ovals, so that the soup lies in the bowl.
 */
const bowl: Motif = (colours, dice) =>
  table(colours) +
  steam(colours, 600) +
  oval(600, 560, 330, 96, colours.dark) +
  oval(600, 560, 300, 80, colours.soft) +
  repeat(6, (index) =>
    line(`M${380 + index * 28} 566 q${dice(90, 130)} -70 ${dice(190, 240)} 6`, colours.accent, 12),
  ) +
  oval(690, 552, 66, 40, colours.light) +
  circle(692, 552, 22, colours.accent) +
  shape(
    "M270 566 C290 800 420 880 600 880 S910 800 930 566 C860 640 340 640 270 566Z",
    colours.light,
  ) +
  line("M330 680 Q600 800 870 680", colours.accent, 18) +
  line("M760 500 L1020 250 M800 516 L1070 290", colours.dark, 16);

/**
 * The saucer is painted over the tumbler's foot, and the last shape repaints the lower tumbler
 * over the saucer's rim. Without it the tumbler would look cut off at about y 706.
 */
const coffee: Motif = (colours, dice) =>
  table(colours) +
  circle(dice(300, 900), 330, 190, colours.soft) +
  steam(colours, 600) +
  // A steel tumbler in its saucer with a rim.
  shape("M470 470 L500 800 H700 L730 470Z", colours.light) +
  shape("M640 470 L620 800 H700 L730 470Z", colours.soft) +
  oval(600, 470, 132, 34, colours.dark) +
  oval(600, 476, 112, 24, colours.accent) +
  shape("M390 740 H810 L770 880 H430Z", colours.middle) +
  oval(600, 740, 214, 34, colours.light) +
  oval(600, 746, 180, 22, colours.middle) +
  shape("M500 700 H700 L696 752 Q600 776 504 752Z", colours.light);

/**
 * The icing is a row of ovals set a little closer than they are wide, 99 for 104 below and 92 for
 * 96 above, so they join without gaps.
 */
const cake: Motif = (colours, dice) =>
  table(colours) +
  repeat(9, (index) => circle(index * 150, dice(130, 330), dice(10, 24), colours.light)) +
  oval(600, 850, 380, 56, colours.light) +
  box(330, 620, 540, 220, colours.accent, 30) +
  box(420, 440, 360, 200, colours.soft, 28) +
  repeat(6, (index) => oval(352 + index * 99, 640, 52, 40, colours.light)) +
  repeat(4, (index) => oval(462 + index * 92, 456, 48, 34, colours.light)) +
  repeat(3, (index) => {
    const x = 520 + index * 80;
    return box(x - 9, 320, 18, 110, colours.dark, 6) + oval(x, 290, 13, 26, colours.accent);
  });

const books: Motif = (colours, dice) =>
  table(colours) +
  repeat(5, (index) => {
    const covers = [colours.accent, colours.light, colours.middle, colours.soft, colours.dark];
    const width = dice(430, 560);
    const x = 560 - width / 2 + dice(-30, 30);
    // Stacks upwards from the table: steps of 82 for books 74 thick leave gaps of 8.
    const y = 750 - index * 82;
    return (
      box(x, y, width, 74, covers[index] ?? colours.dark, 10) +
      box(x + 40, y + 18, 12, 38, colours.deep) +
      box(x + width - 130, y + 30, 90, 12, colours.deep, 6)
    );
  }) +
  // One of them is being read.
  shape(
    "M600 420 Q480 330 330 372 V240 Q480 200 600 290 Q720 200 870 240 V372 Q720 330 600 420Z",
    colours.light,
  ) +
  line("M600 290 V414", colours.middle, 8) +
  repeat(3, (row) =>
    line(
      `M390 ${272 + row * 28} q90 -16 160 30 M810 ${272 + row * 28} q-90 -16 -160 30`,
      colours.soft,
      7,
    ),
  );

const plant: Motif = (colours, dice) => {
  const fronds = repeat(9, (index) => {
    // Fans the fronds from -84 to 84 degrees, give or take 5, with index 4 about upright.
    const turn = (index - 4) * 21 + dice(-5, 5);
    const leaves = repeat(8, (leaf) => {
      const y = 600 - leaf * 42;
      const size = 62 - leaf * 5;
      // Each leaf is moved out by 0.7 of its radius, so the two of a pair overlap at the stem.
      // They have no fill of their own and take it from the group.
      return `<ellipse cx="${600 - size * 0.7}" cy="${y}" rx="${size}" ry="15" transform="rotate(24 600 ${y})"/><ellipse cx="${600 + size * 0.7}" cy="${y}" rx="${size}" ry="15" transform="rotate(-24 600 ${y})"/>`;
    });
    const tone = [colours.dark, colours.middle, colours.accent][index % 3] ?? colours.dark;
    // The pivot at y 690 lies behind the pot's rim, which is painted later, so the fronds seem to
    // grow from one point.
    return `<g fill="${tone}" transform="rotate(${turn} 600 690)">${leaves}</g>`;
  });
  return (
    table(colours) +
    circle(600, 480, 330, colours.soft) +
    fronds +
    shape("M450 680 H750 L710 900 H490Z", colours.light) +
    box(430, 650, 340, 60, colours.light, 12) +
    box(430, 700, 340, 10, colours.soft)
  );
};

/**
 * Only the disc in the background moves. The twigs start at the mouth of the dark vase, and the
 * blossoms sit at fixed points near their ends, so these have to change together.
 */
const pots: Motif = (colours, dice) =>
  table(colours) +
  circle(dice(350, 850), 350, 170, colours.soft) +
  shape(
    "M330 480 Q330 560 270 640 Q220 800 320 870 H460 Q560 800 510 640 Q450 560 450 480Z",
    colours.accent,
  ) +
  oval(390, 480, 62, 16, colours.dark) +
  line("M250 700 Q390 740 528 700", colours.light, 14) +
  shape("M560 660 Q560 880 660 880 H760 Q860 880 860 660Z", colours.light) +
  oval(710, 660, 150, 32, colours.middle) +
  shape(
    "M880 400 Q890 520 860 600 Q830 760 880 860 H970 Q1020 760 990 600 Q960 520 970 400Z",
    colours.dark,
  ) +
  line("M925 400 Q900 280 960 190 M925 400 Q950 300 880 240", colours.middle, 12) +
  circle(960, 180, 28, colours.accent) +
  circle(876, 232, 24, colours.accent);

/**
 * The aerial goes first so that the case covers its foot.
 */
const radio: Motif = (colours, dice) =>
  table(colours) +
  line("M760 420 L960 160", colours.dark, 12) +
  circle(964, 156, 18, colours.accent) +
  box(250, 410, 700, 440, colours.light, 48) +
  box(250, 740, 700, 110, colours.soft, 48) +
  circle(440, 610, 140, colours.dark) +
  repeat(4, (ring) => circle(440, 610, 112 - ring * 28, ring % 2 ? colours.dark : colours.middle)) +
  box(630, 480, 260, 100, colours.dark, 14) +
  line(`M${dice(660, 860)} 496 V564`, colours.accent, 9) +
  repeat(3, (knob) => {
    const x = 676 + knob * 84;
    return (
      circle(x, 660, 34, colours.accent) + line(`M${x} 660 l${dice(-20, 20)} -24`, colours.dark, 9)
    );
  });

const camera: Motif = (colours, dice) =>
  table(colours) +
  repeat(4, (index) => {
    const x = 150 + index * 300;
    return (
      `<g transform="rotate(${dice(-9, 9)} ${x} 260)">` +
      box(x - 100, 130, 200, 240, colours.light, 6) +
      box(x - 82, 150, 164, 160, index % 2 ? colours.middle : colours.accent) +
      "</g>"
    );
  }) +
  box(470, 430, 240, 100, colours.dark, 20) +
  box(300, 490, 600, 360, colours.dark, 44) +
  box(300, 580, 600, 180, colours.middle) +
  circle(600, 670, 158, colours.light) +
  circle(600, 670, 124, colours.dark) +
  circle(600, 670, 78, colours.accent) +
  circle(566, 636, 24, colours.light) +
  box(790, 516, 70, 40, colours.light, 8);

const bicycle: Motif = (colours, dice) =>
  circle(dice(420, 780), 420, 250, colours.soft) +
  box(0, 880, 1200, 320, colours.deep) +
  [350, 850]
    .map(
      (x) =>
        circle(x, 720, 166, "none", `stroke="${colours.dark}" stroke-width="22"`) +
        repeat(8, (spoke) => {
          // Each line runs through the hub from rim to rim, so eight over half a turn make sixteen
          // spokes. Spoke 4 is at a quarter turn: dx is about 0 and dy 156, upright from y 564 to
          // 876.
          const turn = (spoke * Math.PI) / 8;
          const [dx, dy] = [Math.cos(turn) * 156, Math.sin(turn) * 156];
          return line(`M${x - dx} ${720 - dy} L${x + dx} ${720 + dy}`, colours.middle, 4);
        }),
    )
    .join("") +
  line(
    "M350 720 L470 480 H760 L570 720 H350 M470 480 L570 720 M850 720 L740 400",
    colours.accent,
    24,
  ) +
  line("M740 400 q70 -40 110 10 M420 450 h110 M470 480 l-14 -30", colours.dark, 24) +
  circle(570, 720, 36, colours.dark) +
  box(760, 430, 150, 100, colours.light, 14);

/**
 * The two digits after the colour are its alpha, 66 in hex being 0.4; this needs palette colours
 * of # and six digits. The pens start at y 700, below the top of the cup that is painted over
 * them.
 */
const desk: Motif = (colours, dice) =>
  table(colours) +
  shape("M830 380 L1010 820 H560Z", `${colours.light}66`) +
  line("M420 830 L330 520 L690 330", colours.dark, 24) +
  shape("M650 250 L860 330 L800 450 L620 380Z", colours.accent) +
  box(330, 806, 190, 28, colours.dark, 14) +
  repeat(5, (index) =>
    line(
      `M${760 + index * 26} 700 l${dice(-40, 40)} -170`,
      index % 2 ? colours.accent : colours.dark,
      16,
    ),
  ) +
  box(724, 640, 180, 210, colours.middle, 18) +
  `<g transform="rotate(-6 600 940)">${box(380, 880, 420, 200, colours.light, 8)}${line("M430 1010 q60 -90 120 0 t120 0 t90 -20", colours.accent, 12)}</g>`;

const cinema: Motif = (colours, dice) =>
  box(0, 0, 1200, 1200, colours.dark) +
  shape("M160 300 H1040 L1200 900 H0Z", `${colours.soft}33`) +
  box(220, 260, 760, 420, colours.light, 10) +
  box(220, 500, 760, 180, colours.middle) +
  circle(dice(420, 780), 460, 84, colours.accent) +
  shape("M220 560 Q420 450 600 540 T980 510 V680 H220Z", colours.deep) +
  repeat(3, (row) =>
    repeat(8, (seat) => {
      const x = seat * 170 - 60 + (row % 2) * 80;
      // Rows lie 120 apart and seats are 190 high, so each row covers the lowest 70 of the one
      // behind.
      const y = 790 + row * 120;
      // Settled once per seat. The head comes before its seat, whose back hides what lies below y
      // and leaves 56 of it showing.
      const isTaken = dice(0, 1) > 0.5;
      return (
        (isTaken ? circle(x + 65, y - 14, 42, colours.middle) : "") +
        box(x, y, 130, 190, row % 2 ? colours.deep : colours.accent, 34)
      );
    }),
  );

/**
 * The keys are the first part of a picture's name, as in "desk-2-wide". paint splits names at
 * hyphens, so a key with a hyphen would not be found.
 */
export const THINGS = {
  bowl,
  coffee,
  cake,
  books,
  plant,
  pots,
  radio,
  camera,
  bicycle,
  desk,
  cinema,
};
