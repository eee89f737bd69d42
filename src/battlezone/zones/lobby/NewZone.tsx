/*
 * Draws the form for a new private zone and hands a trimmed name, the chosen game and a callback
 * to its parent, which does the creating. The room is owned by the parent too: a choice goes out
 * through `onSelectRoom` and comes back as `roomId`. Only the game is kept in the form's own
 * state, while the name lives in a draft. Progress and failure return as `isCreating` and `error`.
 */
import { useState } from "react";
import { useDraft } from "../../../services/drafts";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { GlowField } from "../../../ui/glow/GlowField";
import { GlowSection } from "../../../ui/glow/GlowSection";
import { glowText } from "../../../ui/glow/glow-look";
import { RadioChips } from "../../../ui/glow/RadioChips";
import { Text } from "../../../ui/text";
import { ZonePress } from "../../core/look/ZonePress";
import { ZONE_GAMES } from "../../core/zone-game-table";
import { OFFERED_GAMES } from "../../core/zone-games";

/** Where a new zone opens. */
export interface RoomPick {
  /**
   * May match none of `rooms`; the form then asks for a pick and can't be sent.
   */
  roomId: string;
  /** Rooms to choose from, and who hears of the choice. */
  rooms?: readonly { id: string; name: string }[];
  /**
   * Without it no room chips show, even if `rooms` has entries, and the draft name is kept per
   * room.
   */
  onSelectRoom?: (roomId: string) => void;
}

/** `onCreated` hears of it also when its answer was lost. */
export type NewZoneTold = [name: string, game: string, onCreated: () => void];

interface NewZoneProps extends RoomPick {
  deviceKey: string;
  /** Why the last one didn't open. */
  error: string;
  /**
   * Locks the name and the button, but the room and game chips still answer.
   */
  isCreating: boolean;
  onCreate: (...zone: NewZoneTold) => void;
}

const GAMES = OFFERED_GAMES.map((value) => ({ value, label: ZONE_GAMES[value].label }));

/** The form that opens a private zone. */
export function NewZone(props: NewZoneProps) {
  const { deviceKey, roomId, rooms = [], onSelectRoom, error, isCreating, onCreate } = props;
  // Where the room is still to be chosen, the name stays with whichever it is.
  const name = useDraft(deviceKey, "private zone", onSelectRoom ? "" : roomId);
  // Starts at the first offered game again on each mount.
  const [game, setGame] = useState(OFFERED_GAMES[0]);
  const room = rooms.find(({ id }) => id === roomId);
  // With no `rooms`, `roomId` goes unchecked. With rooms "a" and "b" and a `roomId` of "c", `room`
  // is undefined and the form stays shut.
  const canCreate = name.text.trim() !== "" && !isCreating && (rooms.length === 0 || !!room);

  // The keyboard's done key calls this too, past the button's `disabled`, so `canCreate` is
  // checked again here.
  function create() {
    const text = name.text.trim();
    if (canCreate) onCreate(text, game, () => name.sent(text));
  }
  return (
    <GlowSection title="Create">
      {rooms.length > 0 && onSelectRoom && (
        <>
          <Text style={glowText.label}>Room</Text>
          <RadioChips
            row="scrolling"
            label="Room"
            choices={rooms.map(({ id: value, name: label }) => ({ value, label }))}
            chosen={roomId}
            onChoose={onSelectRoom}
          />
        </>
      )}
      <Text style={glowText.label}>Name</Text>
      <GlowField
        aria-label="Zone name"
        placeholder="Name this zone"
        value={name.text}
        onChangeText={name.type}
        maxLength={80}
        editable={!isCreating}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        onSubmitEditing={create}
      />
      <Text style={glowText.label}>Fight</Text>
      <RadioChips label="Fight" choices={GAMES} chosen={game} onChoose={setGame} />
      <ErrorNote error={error} />
      <ZonePress
        isFilled
        label="Create"
        disabled={!canCreate}
        isBusy={isCreating}
        onPress={create}
      />
      <Text style={glowText.caption}>
        {room && `The game opens in ${room.name}. `}
        {!room && rooms.length > 0 && "Pick a room. "}
        You start as host.
      </Text>
    </GlowSection>
  );
}
