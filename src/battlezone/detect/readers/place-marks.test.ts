/*
 * Checks where `placeMarks` puts points on a view that the picture covers whole, and which ones it
 * drops.
 */
import { placeMarks } from "./place-marks";

const UPRIGHT = { width: 720, height: 1280 };
const WIDE = { width: 1280, height: 720 };
const SQUARE = { width: 400, height: 400 };

// First row: 720 by 1280 is scaled by 400 / 720 to 400 by 711.1, so 155.6 is cut off at the top,
// and 0.25 * 711.1 - 155.6 = 22.2.
test.each([
  ["cuts off the top and bottom of a tall picture", SQUARE, UPRIGHT, 0.25, 0.25, [100, 22.2]],
  ["leaves out what lies above", SQUARE, UPRIGHT, 0.5, 0.1, [200, -84.4]],
  ["cuts off the sides of a wide one", { width: 300, height: 600 }, WIDE, 0.5, 0.5, [150, 300]],
  [
    "takes a picture of unknown size for its own",
    SQUARE,
    { width: 0, height: 0 },
    0.2,
    0.1,
    [80, 40],
  ],
])("a view %s", (_, view, frame, x, y, spot) => {
  // A visibility of 0.35 is the very limit and is still drawn.
  const [placed] = placeMarks([{ x, y, z: 0, visibility: 0.35 }], view, frame, false);
  expect([placed?.x, placed?.y]).toEqual(spot.map((place) => expect.closeTo(place, 1)));
});

test("in a mirror the sides change places, and doubtful points are left out", () => {
  const mark = { x: 0.2, y: 0.5, z: 0, visibility: 0.9 };
  const marks = [mark, null, { ...mark, visibility: 0.3 }];
  expect(placeMarks(marks, SQUARE, SQUARE, true)).toEqual([{ x: 320, y: 200 }, null, null]);
  expect(placeMarks([mark], { width: 0, height: 0 }, SQUARE, true)).toEqual([null]);
});
