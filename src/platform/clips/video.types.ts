/** What a clip tells of itself while it plays; times in seconds. */
export interface PlaybackEvents {
  onLoad?: (event: { duration: number }) => void;
  onProgress?: (event: { currentTime: number }) => void;
  onEnd?: () => void;
  onError?: () => void;
}

export interface VideoProps extends PlaybackEvents {
  uri: string;
  /** The address of a picture that shows until the first frame. */
  poster?: string;
  paused: boolean;
  sound: boolean;
  repeat: boolean;
}
