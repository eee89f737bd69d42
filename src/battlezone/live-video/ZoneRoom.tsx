import { type ReactNode, useEffect } from "react";
import { holdScreenAwake } from "../../platform/battlezone/awake";
import { useOnScreen } from "../core/on-screen";
import { tapCamera } from "./tap-camera";
import type { LiveRoom } from "./use-live-room";

export interface ZoneRoomProps {
  room: LiveRoom;
  /** The room is wanted. Out of sight it rests all the same. */
  isActive: boolean;
  /** What the user sends. */
  mic: boolean;
  camera: boolean;
  children: ReactNode;
}

/** Keeps the user in a live video room for as long as its screen shows. */
export function ZoneRoom({ room, isActive, mic, camera, children }: ZoneRoomProps) {
  const { visit, tiles } = room;
  useEffect(() => visit.want({ mic, camera }), [visit, mic, camera]);

  const isWanted = useOnScreen() && isActive;
  useEffect(() => {
    if (!isWanted) {
      visit.leave();
      return;
    }
    const letSleep = holdScreenAwake();
    visit.enter();
    return () => {
      visit.leave();
      letSleep();
    };
  }, [visit, isWanted]);

  const ownCamera = tiles.find(({ local }) => local)?.track;
  useEffect(() => (ownCamera ? tapCamera(ownCamera) : undefined), [ownCamera]);

  return children;
}
