import { stan } from "../core/look/stan";
import { camBorder } from "./battle-look";

test.each([
  ["a fighter who stands out", true, false, true, true],
  ["another fighter, host or not", true, true, false, false],
  ["a host", false, true, false, true],
  ["anybody else", false, false, true, false],
])("the picture of %s", (_, isFighter, is_host, standsOut, isMarked) => {
  expect(camBorder(isFighter, { is_host }, standsOut) === stan.lime).toBe(isMarked);
});
