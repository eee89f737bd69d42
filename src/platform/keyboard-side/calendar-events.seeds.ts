/** An event as the browser's phone keeps it. */
export interface StoredEvent {
  title: string;
  location: string;
  /** In milliseconds since 1970; an all-day event begins and ends at midnight UTC. */
  start: number;
  end: number;
  allDay: boolean;
}

const DAYS_AHEAD = 14;

/** From Sunday on: when, for how many minutes, what and where. */
const WEEK: [clock: string, minutes: number, title: string, location: string][][] = [
  [["11:00", 45, "Call Maa", ""]],
  [
    ["10:00", 30, "Studio stand-up", "Workshop, second floor"],
    ["18:30", 60, "Pottery class", "Mitti Home, Indiranagar"],
  ],
  [["16:00", 30, "Print proofs with Kabir", "Blue Door Books"]],
  [["13:00", 60, "Lunch with Diya", "Chai Corner"]],
  [["10:00", 30, "Studio stand-up", "Workshop, second floor"]],
  [["19:00", 90, "Badminton", "Court 3, Ulsoor"]],
  [["08:30", 120, "Farmers' market", "Cubbon Road"]],
];

/** What stands in the calendar for today and the next two weeks. */
export function eventsFrom(today: Date): StoredEvent[] {
  return Array.from({ length: DAYS_AHEAD }, (_, ahead) =>
    eventsOf(new Date(today.getFullYear(), today.getMonth(), today.getDate() + ahead)),
  ).flat();
}

function eventsOf(day: Date): StoredEvent[] {
  const events = (WEEK[day.getDay()] ?? []).map(([clock, length, title, location]) => {
    const [hours = 0, minutes] = clock.split(":").map(Number);
    const start = new Date(day).setHours(hours, minutes);
    return { title, location, start, end: start + length * 60_000, allDay: false };
  });
  if (day.getDate() !== 5) return events;
  const start = Date.UTC(day.getFullYear(), day.getMonth(), day.getDate());
  return [
    { title: "Rent is due", location: "", start, end: start + 86_400_000, allDay: true },
    ...events,
  ];
}
