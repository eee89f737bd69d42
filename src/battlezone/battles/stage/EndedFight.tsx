import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { bannerCopy, resultCue } from "../../core/battle-copy";
import type { Battle } from "../../core/clients/battles-client";
import { RoomMark } from "../../core/look/RoomMark";

const RECORDING = "The recording is on each fighter's community.";

/** What is left of a fight whose room has closed. */
export const EndedFight = ({ battle }: { battle: Battle }) => (
  <View style={styles.middle}>
    <View style={glowLook.card}>
      <RoomMark label="quiet" tone="quiet" />
      <Text role="heading" style={glowText.headline}>
        {bannerCopy(battle)}
      </Text>
      <Text style={glowText.line}>{`${resultCue(battle)} ${RECORDING}`.trim()}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: "center", padding: 20 } });
