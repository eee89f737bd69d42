import { accountStateOf } from "./accounts";
import { HOUR, isoTime } from "./clock";
import { textOf } from "./http";

/** Which notices somebody has read: all up to a time, and single ones after it. */
interface ReadMarks {
  until: string;
  ids: Set<string>;
}

/** Marks of their own for every account. What is older than an hour at first counts as read. */
export function createReadMarks() {
  return accountStateOf(
    (_, world): ReadMarks => ({ until: isoTime(world.clock.startedAt - HOUR), ids: new Set() }),
  );
}

export function isRead(marks: ReadMarks, notice: { id: string; created_at: string }): boolean {
  return notice.created_at <= marks.until || marks.ids.has(notice.id);
}

/** Without an id, everything until now is read. */
export function markRead(marks: ReadMarks, id: unknown, now: string): void {
  if (textOf(id)) marks.ids.add(textOf(id));
  else marks.until = now;
}
