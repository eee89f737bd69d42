import { useState } from "react";
import { GlowSection } from "../../../ui/glow/GlowSection";
import { RoomMark } from "../../core/look/RoomMark";
import { insideLabel, zoneGameLabel, zoneTag } from "../../core/look/zone-words";
import { PulseCount } from "../pulse/PulseCount";
import { ZoneNote } from "../ZoneNote";
import { PeopleInside } from "./PeopleInside";
import { type DoorProps, ZoneDoor } from "./ZoneDoor";

interface ZoneEnterScreenProps extends DoorProps {
  /** `withMic`: the microphone starts open. */
  onEnter: (withMic: boolean) => void;
}

/** A live zone from outside: the game that is played there, and who is in. */
export function ZoneEnterScreen({ zone, onEnter, ...door }: ZoneEnterScreenProps) {
  const [isMicOn, setMicOn] = useState(false);
  const { id, name, fight_type, pulse_balance, people } = zone;
  const game = zoneGameLabel(fight_type);
  return (
    <ZoneDoor
      {...door}
      header={{
        title: name,
        meta: `${zoneTag(id)} · ${insideLabel(people.length)}`,
        children: (
          <>
            <PulseCount balance={pulse_balance} />
            <RoomMark label="live" tone="live" />
          </>
        ),
      }}
      enterLabel="Enter"
      onEnter={() => onEnter(isMicOn)}
    >
      {people.length === 0 ? (
        <ZoneNote mark="quiet" title={game} text="Enter. You see and hear." />
      ) : (
        <GlowSection title={game}>
          <PeopleInside people={people} isMicOn={isMicOn} onMic={() => setMicOn(!isMicOn)} />
        </GlowSection>
      )}
    </ZoneDoor>
  );
}
