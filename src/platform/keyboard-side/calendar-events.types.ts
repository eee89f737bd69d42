/** What the keyboard's side does with the phone's calendar. Older host apps lack some of it. */
export interface CalendarEvents {
  /** The events that matter now; the first time it may look further. */
  readEvents?: (first: boolean) => Promise<unknown>;
  /** Start and end are milliseconds since 1970, written out. */
  addEvent?: (
    title: string,
    start: string,
    end: string,
    location: string,
    allDay: boolean,
    accountEmail: string,
  ) => Promise<unknown>;
}
