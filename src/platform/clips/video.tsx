import { StyleSheet } from "react-native";
import Player from "react-native-video";
import type { VideoProps } from "./video.types";

/** A clip that covers its parent. It rests while the app is not in front. */
export function Video({ uri, poster, paused, sound, repeat, ...events }: VideoProps) {
  return (
    <Player
      {...events}
      source={{ uri }}
      poster={poster ? { source: { uri: poster }, resizeMode: "cover" } : undefined}
      style={StyleSheet.absoluteFill}
      resizeMode="cover"
      paused={paused}
      repeat={repeat}
      muted={!sound}
      volume={sound ? 1 : 0}
      // A silent clip leaves the music of other apps alone, one with sound lowers it. Android knows
      // no such mode: there a player takes the audio focus even while it is muted, unless told not to.
      mixWithOthers={sound ? "duck" : "mix"}
      disableFocus={!sound}
      ignoreSilentSwitch="obey"
      progressUpdateInterval={80}
    />
  );
}
