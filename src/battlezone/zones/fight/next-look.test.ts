/*
 * Tests how often the fights are asked for outside a zone: not at all without a part in them, else
 * sooner while one is under way.
 */
import type { ZoneFights } from "../../core/clients/zone-fights-client";
import { lookOutside } from "./next-look";

const others = { status: "live", you_pulse: 0 };
const own = { status: "queued", you_are_in_it: true };

test.each<[string, object | undefined, number | null]>([
  ["has seen none of its fights", undefined, null],
  ["has no part in them", { current: others }, null],
  ["has put pulses in one", { current: { ...others, you_pulse: 7 } }, 1000],
  ["waits for their own", { current: others, queue: [own] }, 1000],
  ["has challenged somebody", { outgoing: {} }, 4000],
])("outside a zone, who %s looks again in %j: %j", (_, told, pause) => {
  // Undefined stays undefined; other cases get an empty queue unless they bring their own.
  expect(lookOutside(told && ({ queue: [], ...told } as unknown as ZoneFights))).toBe(pause);
});
