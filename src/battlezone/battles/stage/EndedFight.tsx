import { ScrollView, StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { bannerCopy, resultCue } from "../../core/battle-copy";
import type { Battle } from "../../core/clients/battles-client";
import { RoomMark } from "../../core/look/RoomMark";

const RECORDING = "The recording is on each fighter's community.";

/** What is left of a fight whose room has closed. */
export const EndedFight = ({ battle }: { battle: Battle }) => (
  <ScrollView contentContainerStyle={styles.middle}>
    <View style={glowLook.card}>
      <RoomMark label="quiet" tone="quiet" />
      <Text role="heading" style={glowText.headline}>
        {bannerCopy(battle)}
      </Text>
      <Text style={glowText.line}>{`${resultCue(battle)} ${RECORDING}`.trim()}</Text>
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  middle: { flexGrow: 1, justifyContent: "center", padding: 20 },
});
