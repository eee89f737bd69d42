import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { holdScreenAwake } from "../../platform/battlezone-awake";
import { useStore } from "../../platform/store";
import type { LiveRoomToken } from "../core/live-room";
import { useOnScreen } from "../core/on-screen";
import type { CameraControl, RoomStatus, VideoTile } from "./live-room.types";
import { createLiveVisit } from "./live-visit";
import { tapCamera } from "./tap-camera";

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
export function ZoneRoom(props: ZoneRoomProps) {
  return <OneRoom key={props.roomId} {...props} />;
}

function OneRoom({ isActive, mic, camera, children, ...props }: ZoneRoomProps) {
  const loadToken = useEffectEvent(props.loadToken);
  const onMediaError = useEffectEvent(props.onMediaError);
  const [visit] = useState(() =>
    createLiveVisit({
      loadToken: () => loadToken(),
      onMediaError: (error) => onMediaError(error),
    }),
  );
  const { tiles, status, openMics, isFront } = useStore(visit.view);

  useEffect(() => visit.want({ mic, camera }), [visit, mic, camera]);

  const isWanted = useOnScreen() && isActive;
  useEffect(() => {
    if (!isWanted) return;
    const letSleep = holdScreenAwake();
    visit.enter();
    return () => {
      visit.leave();
      letSleep();
    };
  }, [visit, isWanted]);

  const ownCamera = tiles.find(({ local }) => local)?.track;
  useEffect(() => (ownCamera ? tapCamera(ownCamera) : undefined), [ownCamera]);

  const onStatus = useEffectEvent((news: RoomStatus) => props.onStatus?.(news));
  const { joined, connecting, canHear } = status;
  useEffect(() => onStatus({ joined, connecting, canHear }), [joined, connecting, canHear]);

  const onOpenMics = useEffectEvent((open: ReadonlySet<string>) => props.onOpenMics?.(open));
  useEffect(() => onOpenMics(openMics), [openMics]);

  return children(tiles, { flip: visit.flip, isFront }, visit.hear);
}
