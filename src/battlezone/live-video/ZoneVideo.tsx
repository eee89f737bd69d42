import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { LiveVideoView } from "../../platform/live-video/live-video-view";
import type { VideoTrack } from "./live-room.types";

interface ZoneVideoProps {
  track: VideoTrack;
  mirror?: boolean;
  /** Lies over another video. */
  overlay?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A live picture that covers its place. */
export function ZoneVideo({ track, mirror = false, overlay = false, style }: ZoneVideoProps) {
  return (
    <View style={[styles.frame, style]}>
      <LiveVideoView track={track} mirror={mirror} overlay={overlay} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: "hidden", pointerEvents: "box-none" },
});
