const DAY = { month: "short", day: "numeric", year: "numeric" } as const;

/** The day of an instant as the phone's language writes it, "" for an unreadable one. */
export function savedWhen(instant: string): string {
  const moment = new Date(instant);
  if (Number.isNaN(moment.getTime())) return "";
  return new Intl.DateTimeFormat(undefined, DAY).format(moment);
}
