/** When a post was written, as the phone's locale says it: "Mar 1, 8:00 PM". */
export function postedLabel(time: string): string {
  const moment = new Date(time);
  if (Number.isNaN(moment.getTime())) return "";
  return moment.toLocaleString(undefined, {
    month: "short",
    day: "numeric",
    hour: "numeric",
    minute: "2-digit",
  });
}
