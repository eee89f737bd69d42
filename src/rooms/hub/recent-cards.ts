import type { RecentZone } from "../../battlezone/core/clients/zones-client";
import type { ShareReelItem } from "../../services/find-media/ShareReelCard";
import type { RecentRoomShare } from "../../services/rooms/room-records";
import { isolated } from "../../words/isolated";

const LIVE_MS = 48 * 60 * 60_000;

export function shareCard(
  { id, room_name, created_at, save }: Omit<RecentRoomShare, "room_id">,
  now: Date,
  onPress: () => void,
): ShareReelItem {
  const title = save.title.trim() || "Shared";
  return {
    id,
    title,
    cover: save.image_url,
    findId: save.id,
    // An unreadable time is never near.
    live: now.getTime() - Date.parse(created_at) < LIVE_MS,
    accessibilityLabel: `${title}, shared in ${room_name}`,
    onPress,
  };
}

export function zoneCard(zone: RecentZone, onPress: () => void): ShareReelItem {
  const people = `${zone.people_count} inside`;
  return {
    id: zone.id,
    title: zone.name,
    detail: `${isolated(zone.room_name)} · ${people}`,
    live: true,
    accessibilityLabel: `${zone.name}, ${zone.room_name}, ${people}`,
    onPress,
  };
}
