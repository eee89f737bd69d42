import { PrivateZoneScreen } from "../../battlezone/zones/PrivateZoneScreen";
import type { Session } from "../../services/http/session";
import { useJoinedRooms } from "../use-rooms";

interface ZonePageProps {
  session: Session;
  roomId: string;
  /** Without it, a new zone is about to open, and may do so in any room. */
  zoneId?: string;
  onSelectRoom: (roomId: string) => void;
  onClose: () => void;
}

/** A private zone that was opened from the list of rooms. */
export function ZonePage({ session, roomId, zoneId, onSelectRoom, onClose }: ZonePageProps) {
  const { rooms } = useJoinedRooms(session);
  const choice = !zoneId && {
    rooms: rooms.map(({ id, name }) => ({ id, name })),
    onSelectRoom,
  };
  return (
    <PrivateZoneScreen {...session} {...choice} roomId={roomId} zoneId={zoneId} onClose={onClose} />
  );
}
