import { postedLabel } from "./posted-label";

test.each([
  [new Date(2026, 2, 1, 20, 5).toISOString(), /^Mar 1, 8:05\sPM$/],
  ["", /^$/],
  ["yesterday", /^$/],
])("a post of %j reads %s", (time, label) => expect(postedLabel(time)).toMatch(label));
