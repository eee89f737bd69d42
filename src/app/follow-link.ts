import type { FriendOpen, ZoneOpen } from "./links/app-links";
import { friendPushOpenFromUrl, roomIdFromOpenUrl, zoneOpenFromUrl } from "./links/link-opens";
import {
  openCuratorix,
  openFight,
  openFind,
  openFriends,
  openInvite,
  openRoom,
  openZoneProfile,
} from "./open-requests";
import type { Shell } from "./shell";

/** Opens what a link to the app names; another link does nothing. */
export function followLink(shell: Shell, url: string): void {
  const zone = zoneOpenFromUrl(url);
  const roomId = roomIdFromOpenUrl(url);
  const friend = friendPushOpenFromUrl(url);
  if (zone) openZone(shell, zone);
  else if (roomId) openRoom(shell, roomId);
  else if (friend) openFriend(shell, friend);
  else openInvite(shell, url);
}

export function openZone(shell: Shell, { tab, zoneId }: ZoneOpen): void {
  if (tab === "fights") openFight(shell, zoneId);
  else openZoneProfile(shell);
}

export function openFriend(shell: Shell, open: FriendOpen): void {
  if (open.kind === "profile") openFriends(shell, { userId: open.userId });
  else if (open.kind === "friends") openFriends(shell, { tab: open.tab });
  else if (open.kind === "find") openFind(shell, open.findId);
  // The compiler asks for the way to each new kind.
  else if (open satisfies { kind: "curatorix" }) openCuratorix(shell);
}
