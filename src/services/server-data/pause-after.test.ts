import { pauseAfter } from "./pause-after";

test("what goes on failing is asked for less and less often, but twice a minute at least", () => {
  expect([0, 1, 2, 3, 4, 5, 2000].map(pauseAfter)).toEqual([
    2000, 2000, 4000, 8000, 16_000, 30_000, 30_000,
  ]);
});
