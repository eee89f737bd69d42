import { Image, StyleSheet, View } from "react-native";
import cover from "../../assets/clips/writer-activity.jpg";
import clip from "../../assets/clips/writer-activity.mp4";
import { NativeLoopClip } from "../../platform/clips/native-loop-clip";
import { CoverPhoto } from "./CoverPhoto";
import type { MediaMotion } from "./media-motion";

/** A line that is typed, cleaned up and sent; its cover while it can't or mustn't play. */
export function WriterClip({ active, reduceMotion }: MediaMotion) {
  const { uri } = Image.resolveAssetSource(clip);
  const moduleId = typeof clip === "number" ? clip : undefined;
  return (
    <View style={styles.clip}>
      <CoverPhoto source={cover} />
      {active && !reduceMotion && uri && <NativeLoopClip uri={uri} moduleId={moduleId} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // A card that is too low for it cuts off the chat at its top, not the keyboard.
  clip: { position: "absolute", bottom: 0, width: "100%", minHeight: "100%", aspectRatio: 2 / 3 },
});
