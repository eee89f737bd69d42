import { bottomPadding } from "./bottom-padding";

test.each([
  [undefined, 0],
  [{ padding: 16 }, 16],
  [{ padding: 16, paddingBottom: 10 }, 10],
  [[{ padding: 16 }, { paddingBottom: 0 }], 0],
  [{ padding: 16, paddingBottom: "5%" as const }, 16],
  [{ paddingVertical: 16 }, 0],
])("%j leaves %d at the bottom", (style, padding) => {
  expect(bottomPadding(style)).toBe(padding);
});
