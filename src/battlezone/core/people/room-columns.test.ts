import { roomColumns } from "./room-columns";

test.each([
  [undefined, 4],
  [100, 2],
  [300, 3],
  [500, 4],
])("%s points have room for %d faces", (width, columns) =>
  expect(roomColumns(width)).toBe(columns),
);
