import { ymdLocal } from "./local-instant";

interface DayChoice {
  /** YYYY-MM-DD in the phone's time zone. */
  date: string;
  label: string;
}

/** The days to choose from. */
const WEEK = 7;

/** Days by their distance from today; they are English in every locale. */
export const NEAR_DAYS = ["Today", "Tomorrow"];
const WEEKDAYS = ["Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"];

/** The days to choose from: today and the six after it. */
export function nextSevenDays(today: Date): DayChoice[] {
  return daysFrom(today, WEEK).map((day, distance) => ({
    date: ymdLocal(day),
    label: NEAR_DAYS[distance] ?? WEEKDAYS[day.getDay()],
  }));
}

/** The local noons of so many days, from this one on. */
export const daysFrom = (day: Date, count: number): Date[] =>
  Array.from({ length: count }, (_, later) => localNoon(day, later));

const DAY_MS = 86_400_000;

/** How many midnights lie between two moments; below 0 for a day that has passed. */
export const daysUntil = (day: Date, now: Date): number =>
  // Rounded, since a day has 23 or 25 hours when the clocks change.
  Math.round((+localNoon(day) - +localNoon(now)) / DAY_MS);

/** Not its midnight: where clocks change at that hour, as in Cairo, a phone takes it for the day before. */
function localNoon(moment: Date, daysLater = 0): Date {
  return new Date(moment.getFullYear(), moment.getMonth(), moment.getDate() + daysLater, 12);
}
