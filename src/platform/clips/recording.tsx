import { useEffect, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import Player from "react-native-video";
import { onAppActive } from "../app-life/app-state";
import type { RecordingProps } from "./recording.types";

/**
 * A video to be watched from its start to its end: whole within its parent, with controls of its own,
 * and heard also while the phone is silent. It rests while the app is not in front.
 */
export function Recording({ uri, ...events }: RecordingProps) {
  const isPlaying = useRef(true);
  // With the return the player goes on, unless it is told what its own controls have paused.
  const [isPaused, setPaused] = useState(false);
  useEffect(() => onAppActive((isActive) => isActive || setPaused(!isPlaying.current)), []);
  return (
    <Player
      {...events}
      source={{ uri }}
      style={StyleSheet.absoluteFill}
      resizeMode="contain"
      controls
      paused={isPaused}
      onPlaybackStateChanged={(state) => {
        isPlaying.current = state.isPlaying;
      }}
      ignoreSilentSwitch="ignore"
      progressUpdateInterval={250}
    />
  );
}
