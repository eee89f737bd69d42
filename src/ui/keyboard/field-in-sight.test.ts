import { followField } from "./field-in-sight";

/** What the page scrolls by at each look, by where the field ends and how far it is hidden. */
function scrolls(...looks: [end: number, hidden: number][]): number[] {
  let place: ReturnType<typeof followField> | null = null;
  return looks.map(([end, hidden]) => {
    place = followField(place, { end, hidden });
    return place.scrollBy;
  });
}

test.each<[string, Parameters<typeof scrolls>, number[]]>([
  ["8 too low when the keyboard comes", [[300, 8]], [0]],
  ["9 too low when the keyboard comes", [[300, 9]], [9]],
  [
    "pushed down, and again while the page scrolls to it",
    [
      [300, 0],
      [334, 34],
      [334, 20],
      [356, 42],
      [356, 0],
    ],
    [0, 34, 0, 42, 0],
  ],
  [
    "pushed down little by little",
    [
      [300, 0],
      [306, 6],
      [312, 12],
    ],
    [0, 0, 12],
  ],
  [
    "still hidden where the page has come to rest",
    [
      [300, 0],
      [334, 34],
      [334, 19],
      [334, 19],
      [334, 19],
    ],
    [0, 34, 0, 19, 0],
  ],
  [
    "scrolled away from by hand, and then pushed down",
    [
      [300, 0],
      [300.01, 50],
      [334, 84],
    ],
    [0, 0, 0],
  ],
  [
    "scrolled away from and back to",
    [
      [300, 0],
      [300, 50],
      [300, 0],
      [334, 34],
    ],
    [0, 0, 0, 34],
  ],
])("a field that is %s", (_, looks, by) => {
  expect(scrolls(...looks)).toEqual(by);
});
