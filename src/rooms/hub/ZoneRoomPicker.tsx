import { SheetRow } from "../../curatorix/sheets/SheetRow";
import { SheetRows } from "../../curatorix/sheets/SheetRows";
import type { Session } from "../../services/http/session";
import { displayLine } from "../../services/rooms/display-line";
import type { RoomListItem } from "../../services/rooms/room-records";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowSheet } from "../../ui/glow/GlowSheet";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { useJoinedRooms } from "../use-rooms";

interface ZoneRoomPickerProps {
  session: Session;
  /** The zone is wanted for a game. */
  isForGame: boolean;
  onPick: (room: RoomListItem) => void;
  onClose: () => void;
}

/** Has the user choose where a private zone opens. */
export function ZoneRoomPicker({ session, isForGame, onPick, onClose }: ZoneRoomPickerProps) {
  const { rooms, error, isComing } = useJoinedRooms(session);
  return (
    <GlowSheet
      visible
      title={isForGame ? "Start a private game" : "Choose a room"}
      hint={isForGame ? "It opens inside the room you pick." : "The zone opens inside that room."}
      error={error}
      onClose={onClose}
      footer={<GlowButton large label="Close" onPress={onClose} />}
    >
      {rooms.length === 0 && !isComing && !error && (
        <Text style={glowText.line}>Create a room first.</Text>
      )}
      <SheetRows loading={isComing ? "Opening" : ""}>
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
      </SheetRows>
    </GlowSheet>
  );
}
