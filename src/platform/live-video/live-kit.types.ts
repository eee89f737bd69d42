import type { Room } from "livekit-client";

export interface LiveKit {
  client: typeof import("livekit-client");
  /** Takes the phone's sound as a call does. */
  startSound: () => Promise<void>;
  stopSound: () => Promise<void>;
  /** Lets a room's voices be heard from now on. */
  playVoices: (room: Room) => void;
}
