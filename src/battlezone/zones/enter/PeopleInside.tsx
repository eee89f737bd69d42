import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { RoomCard } from "../../battles/people/RoomCard";
import { roomColumns } from "../../battles/people/room-columns";
import type { ZonePerson } from "../../core/zones-client";

interface PeopleInsideProps {
  people: readonly ZonePerson[];
  /** The user's own microphone, where the server already counts them in. */
  isMicOn: boolean;
  onMic: () => void;
}

/** The faces of those in a zone, as somebody outside sees them. */
export function PeopleInside({ people, isMicOn, onMic }: PeopleInsideProps) {
  const [width, setWidth] = useState<number>();
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.grid}>
      {people.map((person) => (
        <View key={person.user_id} style={{ width: `${100 / roomColumns(width)}%` }}>
          <RoomCard
            person={person}
            isHost={false}
            isMicOn={person.is_you && isMicOn}
            isBusy={false}
            isResting={false}
            onYourMic={onMic}
            onGrant={NOBODY_IS_GRANTED}
          />
        </View>
      ))}
    </View>
  );
}

const NOBODY_IS_GRANTED = () => {};

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", rowGap: 16, paddingVertical: 8 },
});
