import type { CameraTrack } from "../battlezone/frame-tap";

/** A camera picture out of a live video room, as the phone's or the browser's view draws it. */
export interface VideoTrack {
  /** Another one after the camera was turned or opened anew. */
  id: string;
  stream: MediaStream;
  /** For whoever looks through the camera. */
  media: CameraTrack;
}

export type LiveSource = "microphone" | "camera";

/** The camera before the phone or behind it. */
export type Facing = "user" | "environment";

/** What a live video room is like right now. */
export interface LiveSight {
  /** Media runs, also while the room's line is being mended. */
  isJoined: boolean;
  /** The user may be seen and heard. */
  canPublish: boolean;
  canHear: boolean;
  /** By the names of the people in the room; the user's own comes first. */
  cameras: readonly { identity: string; isOwn: boolean; track: VideoTrack }[];
  openMics: ReadonlySet<string>;
}

/** The user's own microphone or camera, open from the start but not yet in the room. */
export interface OwnTrack {
  /** It is on, and the room has it: a line that was mended may have lost it. */
  isSent: () => boolean;
  publish: () => Promise<void>;
  /** Turns to the other camera. A failure leaves the track dead. */
  turn: (facing: Facing) => Promise<void>;
  /** Ends it at once. */
  stop: () => void;
  /** Ends it and takes it out of the room. */
  drop: () => Promise<void>;
}
