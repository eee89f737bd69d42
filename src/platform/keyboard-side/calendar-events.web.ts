import { hasPermission } from "../permissions";
import { createRemembered } from "../remembered";
import { eventsFrom, type StoredEvent } from "./calendar-events.seeds";
import type { CalendarEvents } from "./calendar-events.types";

/** The events that were added, and whether the host app knows the calendar. */
export const phoneCalendar = createRemembered("calendar", {
  readable: true,
  added: [] as StoredEvent[],
});

/** Everything from today on, and what was added. */
export const allEvents = (): StoredEvent[] =>
  [...eventsFrom(new Date()), ...phoneCalendar.get().added].sort(
    (one, other) => one.start - other.start,
  );

export const calendarEvents = (): CalendarEvents =>
  phoneCalendar.get().readable ? { readEvents, addEvent } : {};

async function readEvents() {
  if (!(await hasPermission("calendar"))) throw new Error("No permission to read the calendar");
  const today = new Date().setHours(0, 0, 0, 0);
  return allEvents()
    .filter(({ end }) => end > today)
    .map(({ title, location, start, end, allDay }) => ({
      fingerprint: `event:${start}:${title}`,
      title,
      location,
      starts_at: allDay ? dateOf(start) : localTime(start),
      // The last day of an all-day event is the one before it ends.
      ends_at: allDay ? dateOf(end - 1) : localTime(end),
      all_day: allDay,
    }));
}

const dateOf = (time: number) => new Date(time).toISOString().slice(0, 10);

/** As in "2026-12-24T16:00:00+05:30". */
function localTime(time: number): string {
  const offset = -new Date(time).getTimezoneOffset();
  const clock = (minutes: number) => new Date(minutes * 60_000).toISOString().slice(11, 16);
  const local = new Date(time + offset * 60_000).toISOString().slice(0, 19);
  return `${local}${offset < 0 ? "-" : "+"}${clock(Math.abs(offset))}`;
}

const addEvent: CalendarEvents["addEvent"] = async (title, start, end, location, allDay) => {
  if (!(await hasPermission("calendarChanges"))) {
    throw new Error("No permission to change the calendar");
  }
  const event = { title, location, start: Number(start), end: Number(end), allDay };
  phoneCalendar.change({ added: [...phoneCalendar.get().added, event] });
};
