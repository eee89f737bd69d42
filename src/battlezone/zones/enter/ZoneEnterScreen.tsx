/*
 * Draws the door of a zone that can be entered, with its name, tag, head count and pulse balance
 * in the header. Below stands the game, either on a blank stage when nobody is in or above the
 * faces of those inside. ZoneDoor adds the button, and a press on it hands the chosen state of the
 * microphone to onEnter.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { RoomMark } from "../../core/look/RoomMark";
import { StageBlank } from "../../core/look/StageBlank";
import { insideLabel, zoneTag } from "../../core/look/zone-words";
import { zoneGameLabel } from "../../core/zone-games";
import { PulseCount } from "../pulse/PulseCount";
import { PeopleInside } from "./PeopleInside";
import { type DoorProps, ZoneDoor } from "./ZoneDoor";

interface ZoneEnterScreenProps extends DoorProps {
  /** `withMic`: the microphone starts open. */
  onEnter: (withMic: boolean) => void;
}

/** A live zone from outside: the game that is played there, and who is in. */
export function ZoneEnterScreen({ zone, onEnter, ...door }: ZoneEnterScreenProps) {
  // Starts closed and goes no further than this page until Enter is pressed. PeopleInside offers
  // the switch on the user's own card alone, so for somebody who isn't among the people it stays
  // false.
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
          <View style={styles.marks}>
            <PulseCount balance={pulse_balance} />
            <View>
              <RoomMark label="live" tone="live" />
            </View>
          </View>
        ),
      }}
      enterLabel="Enter"
      onEnter={() => onEnter(isMicOn)}
    >
      {people.length === 0 ? (
        <StageBlank mark="quiet" title={game} cue="Enter. You see and hear." />
      ) : (
        <View style={glowLook.card}>
          <Text role="heading" style={glowText.headline}>
            {game}
          </Text>
          <PeopleInside people={people} isMicOn={isMicOn} onMic={() => setMicOn(!isMicOn)} />
        </View>
      )}
    </ZoneDoor>
  );
}

// One below the other: beside each other they would leave the zone's name no room.
const styles = StyleSheet.create({ marks: { alignItems: "flex-end", gap: 4 } });
