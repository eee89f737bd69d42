import { type ReactNode, useEffect, useEffectEvent } from "react";
import { holdScreenAwake } from "../../platform/battlezone/awake";
import { stopPoseSpeak } from "../../platform/battlezone/speech";
import { useOnScreen } from "../../ui/on-screen";
import { useSeen } from "../../ui/user-here";
import { tapCamera } from "./tap-camera";
import type { LiveRoom } from "./use-live-room";

export interface ZoneRoomProps {
  room: LiveRoom;
  /** The room is wanted. Out of sight it rests all the same. */
  isActive: boolean;
  /** The user is at it, by `useReturn`: nobody is heard or filmed otherwise. */
  isBack: boolean;
  /** What the user sends. */
  mic: boolean;
  camera: boolean;
  /** The room has no microphone of the user's: from now on none is wanted, until they ask for it. */
  onMicFailed?: () => void;
  children: ReactNode;
}

/** Keeps the user in a live video room for as long as its screen shows. */
export function ZoneRoom({
  room,
  isActive,
  isBack,
  onMicFailed,
  children,
  ...sent
}: ZoneRoomProps) {
  const { visit, tiles, micFailures } = room;
  const mic = isBack && sent.mic;
  const camera = isBack && sent.camera;
  useEffect(() => visit.want({ mic, camera }), [visit, mic, camera]);
  const tellMic = useEffectEvent(() => onMicFailed?.());
  useEffect(() => {
    if (micFailures > 0) tellMic();
  }, [micFailures]);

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

  // Games speak when they like: whoever goes hears no more of it.
  const isSeen = useSeen();
  useEffect(() => (isSeen ? stopPoseSpeak : undefined), [isSeen]);

  const ownCamera = tiles.find(({ local }) => local)?.track;
  useEffect(() => (ownCamera ? tapCamera(ownCamera) : undefined), [ownCamera]);

  return children;
}
