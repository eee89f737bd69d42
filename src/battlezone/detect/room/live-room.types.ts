/** A camera picture out of a live video room, as the phone's or the browser's view draws it. */
export interface VideoTrack {
  /** Another one after the camera was turned or opened anew. */
  id: string;
}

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
