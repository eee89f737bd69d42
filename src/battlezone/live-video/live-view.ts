import type { LiveSight } from "../../platform/live-video/live-room.types";
import type { LiveWishes } from "./live-connection";
import type { RoomStatus, VideoTile } from "./live-room.types";

/** What a screen shows of its live room. */
export interface LiveView {
  status: RoomStatus;
  tiles: readonly VideoTile[];
  /** Whose microphones are open, by their names in the room. */
  openMics: ReadonlySet<string>;
  isFront: boolean;
  /** How often a microphone that was wanted couldn't be opened, or was lost with its room. */
  micFailures: number;
  /** A sentence for the user; "" once it no longer holds. */
  error: string;
}

export const OUTSIDE: RoomStatus = { joined: false, connecting: false, canHear: false };
export const CONNECTING: RoomStatus = { ...OUTSIDE, connecting: true };
export const NOBODY = { tiles: [], openMics: new Set<string>() };

/** What the room tells, as its screen shows it. */
export function viewOf(
  { isJoined, canHear, cameras, openMics }: LiveSight,
  { facing }: LiveWishes,
): Omit<LiveView, "micFailures" | "error"> {
  const isFront = facing === "user";
  return {
    status: { joined: isJoined, connecting: !isJoined, canHear: isJoined && canHear },
    tiles: cameras.map(({ identity, isOwn, track }) => ({
      id: identity,
      local: isOwn,
      track,
      mirror: isOwn && isFront,
    })),
    openMics,
    isFront,
  };
}
