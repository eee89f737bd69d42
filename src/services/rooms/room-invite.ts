import { countOf } from "../../words/count-of";
import { MONTH_NAMES } from "../../words/month-names";
import { PUBLIC_ORIGIN } from "../http/api-servers";

/** "kiru-", 14 digits, "-", then letters, digits, "_" or "-". */
export type RoomInviteToken = string;

const TOKEN = String.raw`kiru-\d{14}-[\w-]+`;
const APP_LINK = new RegExp(`kiru://join/(${TOKEN})`, "i");
const WEB_LINK = new RegExp(`/join/(${TOKEN})`);
const BARE_TOKEN = new RegExp(`(${TOKEN})`);

/** The invite token in a link or a text, "" for none. A single word counts as one in any form. */
export function inviteTokenFromUrl(text: string | null | undefined): RoomInviteToken {
  const link = (text ?? "").trim();
  const found = APP_LINK.exec(link) ?? WEB_LINK.exec(link) ?? BARE_TOKEN.exec(link);
  if (found) return found[1];
  return /\s|:\/\//.test(link) ? "" : link;
}

export function roomInviteAppLink(token: RoomInviteToken): string {
  return `kiru://join/${encodeURIComponent(token)}`;
}

export function roomInviteWebLink(token: RoomInviteToken): string {
  return `${PUBLIC_ORIGIN}/join/${encodeURIComponent(token)}`;
}

/** What an invite tells of a room; the server may leave out any of it. */
interface InvitedRoom {
  name?: string | null;
  description?: string | null;
  member_count?: number | null;
  post_count?: number | null;
  collections?: readonly unknown[] | null;
}

/** The message that invites somebody: the room, how long the invite works, and its link. */
export function roomInviteMessage(
  room: InvitedRoom,
  token: RoomInviteToken,
  expiresAt: string | null | undefined,
): string {
  const lastDay = longDate(expiresAt);
  const paragraphs = [
    `Join me in ${room.name?.trim() || "Room"}`,
    room.description?.trim(),
    roomInviteFacts(room),
    lastDay && `Works until ${lastDay}.`,
    roomInviteWebLink(token),
  ];
  return paragraphs.filter(Boolean).join("\n\n");
}

/** "3 members · 1 post · 0 collections" */
export function roomInviteFacts(room: InvitedRoom): string {
  return [
    countOf(room.member_count || 0, "member"),
    countOf(room.post_count || 0, "post"),
    countOf(room.collections?.length ?? 0, "collection"),
  ].join(" · ");
}

/** "5 September 2026" in UTC, "" for an unreadable time. */
function longDate(time: string | null | undefined): string {
  const date = new Date(time ?? "");
  if (Number.isNaN(date.getTime())) return "";
  return `${date.getUTCDate()} ${MONTH_NAMES[date.getUTCMonth()]} ${date.getUTCFullYear()}`;
}
