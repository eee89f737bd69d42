import type { ZoneFightResult, ZoneFights, ZoneMatch } from "../../core/clients/zone-fights-client";
import { untoldEnd } from "./untold-end";

const pair = { sender_id: "asha", recipient_id: "zoya" };
const match = (status: string) =>
  ({ ...pair, id: "own", status, you_are_in_it: true }) as ZoneMatch;
const fights = (told: Partial<ZoneFights>) => ({ queue: [], ...told }) as unknown as ZoneFights;
const result = (told: object) => ({ id: "new", winner_id: "zoya", ...told }) as ZoneFightResult;
const others = { sender_id: "ravi", recipient_id: "sofia" };

test.each<[string, string, Partial<ZoneFights>, ReturnType<typeof untoldEnd>]>([
  ["goes on", "live", { current: match("live") }, null],
  ["was decided", "live", { result: result(pair) }, null],
  ["was lost before it was live", "ready", { result: result(pair) }, null],
  ["had no winner", "live", { result: result({ ...pair, winner_id: null }) }, null],
  ["was called off", "ready", {}, "dropped"],
  ["was called off after that of others", "ready", { result: result({ id: "old" }) }, "dropped"],
  ["ended before that of others", "live", { result: result(others) }, "missed"],
  ["was lost, or called off, before that of others", "ready", { result: result(others) }, "missed"],
])("a fight of the user's that %s", (_, status, now, end) => {
  const before = fights({ current: match(status), result: result({ ...others, id: "old" }) });
  expect(untoldEnd(before, fights(now))).toBe(end);
});

test.each<[string, Partial<ZoneFights>, ReturnType<typeof untoldEnd>]>([
  ["still waits", { queue: [match("queued")] }, null],
  ["has begun", { current: match("countdown") }, null],
  ["is off", { current: { ...others, id: "first" } as ZoneMatch }, "dropped"],
  ["is off, as the one before it has ended", { result: result({ id: "first" }) }, "dropped"],
  ["is over, as well as a later one", { result: result(others) }, "missed"],
])("a fight of the user's that waited for its turn %s", (_, now, end) => {
  const first = { ...others, id: "first", status: "live" } as ZoneMatch;
  const before = fights({ current: first, queue: [match("queued")] });
  expect(untoldEnd(before, fights(now))).toBe(end);
});
