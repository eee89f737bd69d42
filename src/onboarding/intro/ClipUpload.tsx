import { StyleSheet, View } from "react-native";
import { Path, Svg } from "react-native-svg";
import { homeOnGlow } from "../../ui/glow/glow";
import { MockUpLabel, MockUpText } from "./MockUp";
import type { MediaMotion } from "./media-motion";
import { useUploadLoop } from "./use-upload-loop";

const FILE = "second-look.mp4";

export function ClipUpload(motion: MediaMotion) {
  const { bar, percent } = useUploadLoop(motion);
  const isDone = percent === 100;
  return (
    <View
      accessible
      role="progressbar"
      aria-label={isDone ? `Local clip uploaded, ${FILE}` : `Uploading local clip ${FILE}`}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={styles.card}
    >
      <View style={styles.row}>
        <View style={styles.thumbnail}>
          <Svg width={16} height={16} viewBox="0 0 16 16">
            <Path d="M4 2.5v11L13.5 8z" fill={homeOnGlow.ink} />
          </Svg>
        </View>
        <View style={styles.name}>
          <MockUpLabel label="Clip" />
          <MockUpText text={FILE} style={styles.file} />
        </View>
        <View style={styles.state}>
          <MockUpText text={isDone ? "Uploaded" : `${percent}%`} style={styles.stateText} />
        </View>
      </View>
      <View style={styles.track}>
        <View ref={bar} style={styles.fill} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 8, borderRadius: 16, backgroundColor: homeOnGlow.line },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  thumbnail: {
    alignItems: "center",
    justifyContent: "center",
    width: 38,
    height: 38,
    borderRadius: 10,
    backgroundColor: homeOnGlow.plate,
  },
  name: { flex: 1 },
  file: { fontSize: 15 },
  state: {
    paddingHorizontal: 9,
    paddingVertical: 4,
    borderRadius: 999,
    backgroundColor: homeOnGlow.plate,
  },
  stateText: { fontSize: 13, lineHeight: 17 },
  track: { overflow: "hidden", height: 4, borderRadius: 2, backgroundColor: homeOnGlow.line },
  fill: { width: 0, height: "100%", borderRadius: 2, backgroundColor: homeOnGlow.ink },
});
