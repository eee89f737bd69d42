import { evenColumns, roomColumns } from "./room-columns";

test.each([
  [undefined, 4],
  [100, 2],
  [300, 3],
  [500, 4],
])("%s points have room for %d faces", (width, columns) =>
  expect(roomColumns(width)).toBe(columns),
);

test.each([
  [2, [1, 2, 2, 2, 2, 2]],
  [3, [1, 2, 3, 2, 3, 3]],
  [4, [1, 2, 3, 4, 3, 3]],
])("with room for %d, one to six people stand in rows of %j", (most, columns) =>
  expect([1, 2, 3, 4, 5, 6].map((count) => evenColumns(count, most))).toEqual(columns),
);
