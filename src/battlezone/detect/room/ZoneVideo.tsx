/*
 * Accepts a video track with mirror, overlay and style options, and renders null for all of them.
 */
import type { StyleProp, ViewStyle } from "react-native";
import type { VideoTrack } from "./live-room.types";

interface ZoneVideoProps {
  track: VideoTrack;
  mirror?: boolean;
  /** Lies over another video. */
  overlay?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ZoneVideo(_: ZoneVideoProps) {
  return null;
}
