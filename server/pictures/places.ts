/*
 * Draws six outdoor scenes as strings of SVG elements on a square of 1200. SVG paints in the order
 * of the string, so each motif goes from back to front, and moving a term changes what hides what.
 * y grows downwards: a smaller number lies higher. The dice shift suns, trees and the like within
 * ranges that keep the scene together, and colours are named only by their role in the palette.
 */
import { box, circle, line, type Motif, repeat, shape } from "./shapes";

/** A rolling line of land from edge to edge, filled down to the bottom. */
function land(top: number, swing: number, fill: string): string {
  // S mirrors the control point before it, so the two curves meet at x 640 without a kink. A top
  // of 640 with a swing of 90 pulls the line up towards 550, down towards 730, up again, and ends
  // it at 685. A negative swing turns hill and dip round.
  return shape(
    `M0 ${top} C250 ${top - swing} 420 ${top + swing} 640 ${top} S1020 ${top - swing} 1200 ${top + swing / 2} V1200 H0Z`,
    fill,
  );
}

const boulders: Motif = (colours, dice) =>
  circle(dice(420, 780), dice(330, 430), 120, colours.accent) +
  land(640, 90, colours.soft) +
  // A small stepped temple tower on the far ridge.
  repeat(5, (step) =>
    box(520 + step * 14, 660 - step * 44, 160 - step * 28, 200, colours.deep, 6),
  ) +
  circle(600, 462, 14, colours.deep) +
  land(760, -80, colours.middle) +
  repeat(7, (index) => {
    // Drawn once, since both radii need it: a size of 100 gives radii of 100 and 74.
    const size = dice(60, 130);
    return `<ellipse cx="${index * 190 + dice(-40, 40)}" cy="${dice(820, 900)}" rx="${size}" ry="${size * 0.74}" fill="${index % 2 ? colours.deep : colours.dark}"/>`;
  }) +
  land(930, 60, colours.dark);

const sea: Motif = (colours, dice) => {
  // Both sails and the hull hang on this one x, so the boat moves as a whole.
  const sail = dice(460, 700);
  return (
    circle(600, 600, 210, colours.accent) +
    box(0, 600, 1200, 600, colours.middle) +
    repeat(7, (index) => {
      // The streaks narrow on their way down, from about 420 at index 0 to about 180 at index 6,
      // and stay centred on 600.
      const width = 420 - index * 40 + dice(-30, 30);
      return box(600 - width / 2, 640 + index * 52, width, 14, colours.light, 7);
    }) +
    shape(`M${sail} 430 L${sail} 690 L${sail - 130} 690Z`, colours.light) +
    shape(`M${sail + 16} 470 L${sail + 16} 690 L${sail + 110} 690Z`, colours.soft) +
    shape(`M${sail - 160} 710 H${sail + 150} L${sail + 100} 768 H${sail - 110}Z`, colours.dark)
  );
};

const street: Motif = (colours, dice) =>
  repeat(6, (index) => {
    const x = index * 205 - 20;
    // Kept in a constant because the windows are placed from the same roof line. Pane 5, for
    // example, lands in the right column of the third row, at x + 116 and top + 300.
    const top = dice(300, 470);
    const wall = [colours.soft, colours.middle, colours.deep][index % 3] ?? colours.deep;
    const windows = repeat(6, (pane) =>
      box(
        x + 38 + (pane % 2) * 78,
        top + 60 + Math.floor(pane / 2) * 120,
        46,
        70,
        dice(0, 1) > 0.45 ? colours.accent : colours.dark,
        22,
      ),
    );
    return box(x, top, 195, 700, wall, 10) + windows;
  }) +
  box(0, 850, 1200, 350, colours.dark) +
  // Somebody under an umbrella, and the rain that it is for.
  line("M600 640 V860", colours.light, 10) +
  shape(
    "M450 700 Q600 500 750 700 Q700 670 650 700 Q600 670 550 700 Q500 670 450 700Z",
    colours.light,
  ) +
  shape("M560 750 h80 l24 200 h-128Z", colours.accent) +
  repeat(34, () => {
    const [x, y] = [dice(0, 1200), dice(60, 1050)];
    return line(`M${x} ${y} l-14 56`, colours.light, 4, 'opacity=".45"');
  });

const rooftops: Motif = (colours, dice) =>
  circle(dice(760, 900), 330, 95, colours.accent) +
  repeat(4, (row) =>
    repeat(7, (index) => {
      // Odd rows move by half a step of 190, so their roofs stand between those of the row behind.
      const x = index * 190 - 70 + (row % 2) * 95;
      const y = 470 + row * 130 + dice(-30, 30);
      const roof = row % 2 ? colours.deep : colours.middle;
      return (
        box(x, y, 165, 300, row < 2 ? colours.soft : colours.light) +
        shape(`M${x - 14} ${y + 6} L${x + 82} ${y - 62} L${x + 180} ${y + 6}Z`, roof) +
        box(x + 30, y + 40, 30, 48, colours.dark, 4) +
        box(x + 100, y + 40, 30, 48, colours.dark, 4)
      );
    }),
  ) +
  box(0, 980, 1200, 220, colours.dark) +
  // The tram on its way up.
  line("M0 800 H1200", colours.dark, 5) +
  box(470, 850, 260, 170, colours.accent, 26) +
  repeat(3, (pane) => box(494 + pane * 76, 876, 60, 60, colours.light, 8)) +
  circle(530, 1026, 22, colours.light) +
  circle(670, 1026, 22, colours.light);

const camp: Motif = (colours, dice) =>
  box(0, 0, 1200, 1200, colours.dark) +
  repeat(60, () => circle(dice(0, 1200), dice(0, 700), dice(2, 6), colours.light)) +
  circle(dice(300, 420), 300, 70, colours.soft) +
  land(760, 70, colours.deep) +
  repeat(9, (index) => {
    const [x, height] = [index * 150 + dice(-20, 20), dice(180, 300)];
    const foot = 830;
    // Trees 3 to 5, at about x 450 to 750, are left out where the tent will stand.
    return index > 2 && index < 6
      ? ""
      : shape(`M${x} ${foot - height} L${x + 70} ${foot} H${x - 70}Z`, colours.middle);
  }) +
  land(850, -50, colours.middle) +
  shape("M600 560 L820 880 H380Z", colours.accent) +
  shape("M600 560 L660 880 H545Z", colours.light) +
  shape("M600 560 L820 880 L860 862 L612 548Z", colours.deep);

const road: Motif = (colours, dice) =>
  circle(dice(480, 720), 400, 130, colours.accent) +
  land(560, 80, colours.soft) +
  land(660, -70, colours.middle) +
  land(740, 40, colours.deep) +
  shape(
    "M585 742 C700 800 420 860 520 960 C580 1030 420 1100 330 1200 H860 C820 1080 700 1040 690 950 C670 850 760 800 620 742Z",
    colours.light,
  ) +
  line(
    "M602 760 C690 820 520 870 605 960 C650 1030 600 1100 590 1200",
    colours.dark,
    9,
    'stroke-dasharray="34 36"',
  ) +
  repeat(6, (index) => {
    // Three trees go to the left and three to the right; their trunks keep out of the middle, from
    // 330 to 880, where the road runs.
    const [x, y] = [index < 3 ? dice(60, 330) : dice(880, 1140), dice(800, 1000)];
    return (
      box(x - 7, y, 14, 90, colours.dark) +
      circle(x, y, 52, index % 2 ? colours.dark : colours.middle)
    );
  });

export const PLACES = { boulders, sea, street, rooftops, camp, road };
