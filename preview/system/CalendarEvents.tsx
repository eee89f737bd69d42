import { allEvents, phoneCalendar } from "../../src/platform/keyboard-side/calendar-events";
import type { StoredEvent } from "../../src/platform/keyboard-side/calendar-events.seeds";
import { useStore } from "../../src/platform/store";

/** What stands in the phone's calendar. */
export function CalendarEvents() {
  useStore(phoneCalendar);
  return (
    <ul className="calendar-events">
      {allEvents().map((event) => (
        <li key={`${event.start} ${event.title}`}>
          {event.title}
          <small>{[whenOf(event), event.location].filter(Boolean).join(" · ")}</small>
        </li>
      ))}
    </ul>
  );
}

const DAY = { weekday: "short", day: "numeric", month: "short" } as const;

function whenOf({ start, end, allDay }: StoredEvent): string {
  if (allDay) return new Intl.DateTimeFormat("en-GB", { ...DAY, timeZone: "UTC" }).format(start);
  const clock = { hour: "2-digit", minute: "2-digit" } as const;
  return new Intl.DateTimeFormat("en-GB", { ...DAY, ...clock }).formatRange(start, end);
}
