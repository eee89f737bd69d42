import { localeFormat } from "../../../words/locale-time";

/** When a post was written, as the phone's locale says it: "Mar 1, 8:00 PM". */
export const postedLabel = (time: string): string => localeFormat("Mar 1, 8:00 PM").format(time);
