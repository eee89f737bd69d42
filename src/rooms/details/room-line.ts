import { counted } from "../room-invite";

/** "7 members · Muted · admin" */
export function roomLine(room: { member_count: number; muted: boolean; role: string }): string {
  return [counted(room.member_count, "member"), room.muted && "Muted", room.role.trim()]
    .filter(Boolean)
    .join(" · ");
}
