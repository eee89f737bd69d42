import type { ReactNode } from "react";
import type { LiveRoomToken } from "../../core/live-room";
import type { CameraControl, RoomStatus, VideoTile } from "./live-room.types";

export interface ZoneRoomProps {
  /** Another room begins anew. */
  roomId: string;
  /** The room is wanted. Out of sight it rests all the same. */
  isActive: boolean;
  loadToken: () => Promise<LiveRoomToken>;
  /** What the user sends. */
  mic: boolean;
  camera: boolean;
  onStatus?: (status: RoomStatus) => void;
  /** Whose microphones are open, by their names in the room. */
  onOpenMics?: (open: ReadonlySet<string>) => void;
  /** A sentence for the user; "" once it no longer holds. */
  onMediaError: (error: string) => void;
  children: (tiles: readonly VideoTile[], control: CameraControl, hear: () => void) => ReactNode;
}

/** A live video room for as long as its screen shows. */
export function ZoneRoom(_: ZoneRoomProps) {
  return null;
}
