import { localeFormat } from "../../../words/locale-time";

/** When a post was written, as the phone's locale says it: "Mar 1, 8:00 PM". */
export function postedLabel(time: string): string {
  const moment = new Date(time);
  return Number.isNaN(moment.getTime()) ? "" : localeFormat("Mar 1, 8:00 PM").format(moment);
}
