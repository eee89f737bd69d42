/** What a room says of itself. */
import type { RoomDetail } from "../../services/rooms/room-records";
import { countOf } from "../../words/count-of";

/** As the server counts them, unless more are known. */
export const headCount = ({ member_count, members }: RoomDetail) =>
  Math.max(member_count, members.length);

const LONGEST_SUBTITLE = 36;

/** Under the room's name. A long description has its place on the shelf card. */
export function roomSubtitle(members: number, description: string): string {
  const about = description.trim();
  const fits = about !== "" && about.length <= LONGEST_SUBTITLE;
  return `${countOf(members, "member")} • ${fits ? about : "places & finds"}`;
}

export function shelfQuote(description: string): string {
  const about = description.trim();
  if (!about) return "A quiet shelf for places and finds you share together.";
  return /^[“"]/.test(about) ? about : `“${about}”`;
}
