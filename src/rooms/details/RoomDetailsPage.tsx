import type { OpenRoom } from "../room/open-room";
import type { LiveZones } from "../room/use-live-zones";

export interface RoomDetailsPageProps extends OpenRoom {
  /** How many posts are loaded, for a room that doesn't count them. */
  loadedPosts: number;
  liveZones: LiveZones;
  onBack: () => void;
  /** The user has left the room, or deleted it. */
  onLeft: () => void;
  /** Takes the place of this page. */
  onOpenCollection: (collectionId: string) => void;
  /** Without an id the user is about to open a new zone. */
  onOpenZone: (zoneId?: string) => void;
}

/** Not built yet. */
export function RoomDetailsPage(_: RoomDetailsPageProps) {
  return null;
}
