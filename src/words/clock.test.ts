import { clock } from "./clock";

test.each([
  [-5, "0:00"],
  [59.9, "0:59"],
  [3600, "1:00:00"],
  [3605, "1:00:05"],
])("%d seconds read %s", (seconds, text) => expect(clock(seconds)).toBe(text));
