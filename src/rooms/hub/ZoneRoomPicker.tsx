import { SheetRow } from "../../curatorix/sheets/SheetRow";
import type { RoomListItem } from "../../services/rooms/room-records";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowSheet } from "../../ui/glow/GlowSheet";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { displayLine } from "../display-line";

interface ZoneRoomPickerProps {
  rooms: readonly RoomListItem[];
  /** The zone is wanted for a game. */
  isForGame: boolean;
  onPick: (room: RoomListItem) => void;
  onClose: () => void;
}

/** Has the user choose where a private zone opens. */
export function ZoneRoomPicker({ rooms, isForGame, onPick, onClose }: ZoneRoomPickerProps) {
  return (
    <GlowSheet
      visible
      title={isForGame ? "Start a private game" : "Choose a room"}
      hint={isForGame ? "It opens inside the room you pick." : "The zone opens inside that room."}
      onClose={onClose}
      footer={<GlowButton large label="Close" onPress={onClose} />}
    >
      {rooms.length === 0 && <Text style={glowText.line}>Create a room first.</Text>}
      {rooms.map((room) => (
        <SheetRow
          key={room.id}
          name={room.name}
          line={room.description.trim() || displayLine(room.latest_line) || "Open the room"}
          label={`Create a private zone in ${room.name}`}
          disabled={false}
          onPress={() => onPick(room)}
        />
      ))}
    </GlowSheet>
  );
}
