import { type Account, accountStateOf } from "../accounts";
import { MINUTE } from "../clock";
import type { World } from "../world";

/** The phone's time zone, in minutes east of UTC. Its uploads tell it; until then it is this machine's. */
export const phoneZoneOf = accountStateOf((_, world) => ({
  offsetMinutes: -new Date(world.clock.now()).getTimezoneOffset(),
}));

/** A moment as the phone's clock shows it: read it by the UTC fields of the date. */
export function phoneTime(world: World, account: Account, moment = world.clock.now()): Date {
  return new Date(moment + phoneZoneOf(world, account).offsetMinutes * MINUTE);
}
