import { type Account, accountStateOf } from "../accounts";
import { DAY, MINUTE } from "../clock";
import type { World } from "../world";

/** The phone's time zone, in minutes east of UTC. Its uploads tell it; until then it is this machine's. */
export const phoneZoneOf = accountStateOf((_, world) => ({
  offsetMinutes: -new Date(world.clock.now()).getTimezoneOffset(),
}));

/** A moment as the phone's clock shows it: read it by the UTC fields of the date. */
export function phoneTime(world: World, account: Account, moment = world.clock.now()): Date {
  return new Date(moment + phoneZoneOf(world, account).offsetMinutes * MINUTE);
}

/** The beginning of a moment's day. */
export const dayOf = (moment: Date): Date => new Date(moment.getTime() - (moment.getTime() % DAY));

export const daysFrom = (day: Date, count: number): Date => new Date(day.getTime() + count * DAY);

/** "Friday 25 December". */
export const dayName = (moment: Date): string =>
  moment
    .toLocaleDateString("en-GB", {
      weekday: "long",
      day: "numeric",
      month: "long",
      timeZone: "UTC",
    })
    .replace(",", "");

/** "25 December". */
export const dateName = (moment: Date): string =>
  moment.toLocaleDateString("en-GB", { day: "numeric", month: "long", timeZone: "UTC" });

/** "4 pm", "4:30 pm". */
export function clockName(moment: Date): string {
  const [hours, minutes] = [moment.getUTCHours(), moment.getUTCMinutes()];
  const past = minutes ? `:${String(minutes).padStart(2, "0")}` : "";
  return `${hours % 12 || 12}${past} ${hours < 12 ? "am" : "pm"}`;
}
