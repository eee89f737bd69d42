import type { TrackInfo } from "@livekit/protocol";
import type { MediaStreamTrack } from "werift";

/** What somebody sends: announced first, then offered as a part of the line, then carried by it. */
export interface SentTrack {
  info: TrackInfo;
  mid?: string;
  carried: SentMedia | null;
}

export interface SentMedia {
  media: MediaStreamTrack;
  /** Asks for a whole picture: only that can be shown first, and later ones tell what has changed. */
  askWhole: () => void;
}
