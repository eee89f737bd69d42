import { inviteTokenFromUrl, type RoomInviteToken } from "../../services/rooms/room-invite";

const TOKEN = /kiru-\d{14}-[\w-]+/i;
const JOIN_PATH = /\/join\//i;
const APP_LINK = /^kiru:\/\//i;

/** The invite that a search text is, "" for any other text: a single word may be a room's name. */
export function looksLikeInvite(text: string): RoomInviteToken {
  const token = inviteTokenFromUrl(text);
  const isInvite = TOKEN.test(token) || JOIN_PATH.test(text) || APP_LINK.test(text.trim());
  return isInvite ? token : "";
}
