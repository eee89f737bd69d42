import { countOf } from "../../words/count-of";

/** "7 members · Muted · admin" */
export function roomLine(room: { member_count: number; muted: boolean; role: string }): string {
  return [countOf(room.member_count, "member"), room.muted && "Muted", room.role.trim()]
    .filter(Boolean)
    .join(" · ");
}
