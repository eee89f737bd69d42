import { GlowButton } from "../../ui/glow/GlowButton";
import { RoomMark } from "../core/look/RoomMark";
import type { RoomStatus } from "../live-video/live-room.types";

interface RoomSoundProps {
  status: RoomStatus;
  /** Asks the phone to let the room be heard. */
  onHear: () => void;
}

/** Whether the room is there, and can be heard. */
export function RoomSound({ status: { joined, connecting, canHear }, onHear }: RoomSoundProps) {
  if (connecting) return <RoomMark label="Opening" tone="quiet" />;
  return joined && !canHear && <GlowButton label="Hear the room" onPress={onHear} />;
}
