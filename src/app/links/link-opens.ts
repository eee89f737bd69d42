import type { FriendOpen, ZoneOpen } from "./app-links";

const ZONE = /^kiru:\/\/zone\/(profile|fights)(?:\/([^/?#]+))?(?=[/?#]|$)/i;
const ROOM = /^kiru:\/\/room\/([^/?#]+)/i;
const USER = /^kiru:\/\/friends\/user\/([^/?#]+)/i;
const FRIENDS = /^kiru:\/\/friends(\/requests)?(?=[/?#]|$)/i;
const FIND = /^kiru:\/\/find\/([^/?#]+)/i;
const CURATORIX = /^kiru:\/\/curatorix(?=[/?#]|$)/i;

export function zoneOpenFromUrl(url: string): ZoneOpen | null {
  const [link, tab, zoneId = ""] = ZONE.exec(url.trim()) ?? [];
  if (!link) return null;
  return { tab: tab.toLowerCase() === "fights" ? "fights" : "profile", zoneId: decoded(zoneId) };
}

export const zoneTabFromOpenUrl = (url: string) => zoneOpenFromUrl(url)?.tab ?? "";

/** "" for a link to anything else. */
export const roomIdFromOpenUrl = (url: string) => decoded(ROOM.exec(url.trim())?.[1] ?? "");

export function friendPushOpenFromUrl(url: string): FriendOpen | null {
  const link = url.trim();
  // A person's link is a friends link too, so it comes first.
  const user = USER.exec(link);
  if (user) {
    const userId = decoded(user[1]);
    return userId ? { kind: "profile", userId } : null;
  }
  const friends = FRIENDS.exec(link);
  if (friends) return { kind: "friends", tab: friends[1] ? "requests" : "friends" };

  const findId = decoded(FIND.exec(link)?.[1] ?? "");
  if (findId) return { kind: "find", findId };
  return CURATORIX.test(link) ? { kind: "curatorix" } : null;
}

function decoded(segment: string): string {
  try {
    return decodeURIComponent(segment).trim();
  } catch {
    return segment.trim();
  }
}
