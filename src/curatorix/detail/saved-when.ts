import { localeFormat } from "../../words/locale-time";

/** The day of an instant as the phone's language writes it, "" for an unreadable one. */
export function savedWhen(instant: string): string {
  const moment = new Date(instant);
  return Number.isNaN(moment.getTime()) ? "" : localeFormat("Mar 1, 2026").format(moment);
}
