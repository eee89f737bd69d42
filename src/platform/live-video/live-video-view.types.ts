import type { VideoTrack } from "./live-room.types";

export interface LiveVideoViewProps {
  track: VideoTrack;
  mirror: boolean;
  /** Lies over another video. */
  overlay: boolean;
}
