import type { PlaybackEvents } from "./video.types";

export interface RecordingProps extends Omit<PlaybackEvents, "onEnd"> {
  uri: string;
}
