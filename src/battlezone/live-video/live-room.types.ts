import type { VideoTrack } from "../../platform/live-video/live-room.types";

export type { VideoTrack };

export interface VideoTile {
  /** The participant's name in the room. */
  id: string;
  /** The user's own. */
  local: boolean;
  track: VideoTrack;
  /** Of the front camera: people expect to see themselves as in a mirror. */
  mirror: boolean;
}

export interface RoomStatus {
  joined: boolean;
  connecting: boolean;
  /** The browser or the phone lets the room be heard. */
  canHear: boolean;
}

export interface CameraControl {
  /** Turns to the other camera. */
  flip: () => void;
  isFront: boolean;
}
