import { StyleSheet } from "react-native";
import Player from "react-native-video";
import type { RecordingProps } from "./recording.types";

/**
 * A video to be watched from its start to its end: whole within its parent, with controls of its own,
 * and heard also while the phone is silent. It rests while the app is not in front.
 */
export const Recording = ({ uri, ...events }: RecordingProps) => (
  <Player
    {...events}
    source={{ uri }}
    style={StyleSheet.absoluteFill}
    resizeMode="contain"
    controls
    ignoreSilentSwitch="ignore"
    progressUpdateInterval={250}
  />
);
