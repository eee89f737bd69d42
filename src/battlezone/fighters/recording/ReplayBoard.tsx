import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { isolated } from "../../../words/isolated";
import type { ReplaySeat } from "./replay-timeline";

interface ReplayBoardProps {
  people: readonly ReplaySeat[];
  /** How the fight stands; "" for none. */
  fight: string;
}

const isOnStage = ({ isHost, isSpeaker }: ReplaySeat) => isHost || isSpeaker;

/** Who is on the stage at a moment of a recording, who listens, and who fights. */
export function ReplayBoard({ people, fight }: ReplayBoardProps) {
  if (people.length === 0 && !fight) return null;
  const listeners = people.filter((person) => !isOnStage(person));
  return (
    <View style={styles.board}>
      <View style={styles.stage}>
        {people.filter(isOnStage).map(({ userId, name, isHost }) => (
          <Text key={userId} numberOfLines={1} style={[glowLook.badge, glowText.caption]}>
            {`${isolated(name)} · ${isHost ? "host" : "speaker"}`}
          </Text>
        ))}
      </View>
      {listeners.length > 0 && (
        <Text numberOfLines={2} style={glowText.caption}>
          {`listening · ${listeners.map(({ name }) => isolated(name)).join(", ")}`}
        </Text>
      )}
      {fight !== "" && (
        <Text numberOfLines={2} style={glowText.label}>
          {fight}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  board: { gap: 8 },
  stage: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
});
