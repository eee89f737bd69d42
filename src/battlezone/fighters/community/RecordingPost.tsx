import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { LineIcon } from "../../../ui/LineIcon";
import { Text } from "../../../ui/text";
import type { CommunityPost } from "../../core/clients/fighters-client";
import { stan } from "../../core/look/stan";
import { ZoneRecordingPlayer } from "../recording/ZoneRecordingPlayer";

interface RecordingPostProps extends Pick<CommunityPost, "id" | "recording_url"> {
  /** The video is about to take its place, which is much higher than the button. */
  onStart: () => void;
}

/** The video of a fight. */
export function RecordingPost({ id, recording_url: url, onStart }: RecordingPostProps) {
  const [isStarted, setStarted] = useState(false);
  if (!url) {
    return (
      <View role="group" aria-label="Fight recording" style={[glowLook.card, styles.coming]}>
        <Text style={glowText.title}>On its way</Text>
        <Text style={glowText.lede}>The recording lands in this chat after the stage.</Text>
      </View>
    );
  }
  if (isStarted) {
    const recording = { zoneId: String(id), zoneName: "Fight recording", url, messages: [] };
    return <ZoneRecordingPlayer startPlaying recording={recording} />;
  }
  return (
    <CalmButton
      aria-label="Play recording"
      pressScale={0.98}
      onPress={() => {
        onStart();
        setStarted(true);
      }}
      style={[glowLook.card, styles.play]}
    >
      <View style={styles.mark}>
        <LineIcon path={TRIANGLE} size={24} color={stan.onLime} />
      </View>
      <Text style={glowText.line}>Play recording</Text>
    </CalmButton>
  );
}

const TRIANGLE = "M8 5.5v13l11-6.5z";

const styles = StyleSheet.create({
  coming: { gap: 4 },
  play: { flexDirection: "row", alignItems: "center", minHeight: 72, padding: 14 },
  mark: {
    alignItems: "center",
    justifyContent: "center",
    width: 44,
    height: 44,
    borderRadius: 12,
    backgroundColor: stan.lime,
  },
});
