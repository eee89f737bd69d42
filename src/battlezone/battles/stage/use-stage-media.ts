import { useEffect, useState } from "react";
import type { Battle } from "../../core/battles-client";
import { askCamera, useFightMedia } from "../../core/fight-media";
import { useOnScreen } from "../../core/on-screen";
import type { RoomStatus } from "../../live-video/live-room.types";
import { isFighter, isPublisher } from "./fight-facts";
import { useStageMic } from "./use-stage-mic";

const CONNECTING: RoomStatus = { joined: false, connecting: true, canHear: true };

/** What the user sends into a fight's room, and how the room is doing. Fighters are asked for their camera. */
export function useStageMedia(battle: Battle) {
  const { grants } = useFightMedia();
  const mic = useStageMic(isPublisher(battle), grants.mic);
  const [status, setStatus] = useState(CONNECTING);
  const [error, setError] = useState("");

  const isAsked = useOnScreen() && isFighter(battle) && battle.fight.phase !== "settled";
  useEffect(() => {
    if (isAsked) void askCamera();
  }, [isAsked]);

  return {
    mic,
    hasCamera: isPublisher(battle) && grants.camera,
    status,
    error,
    setStatus,
    setError,
  };
}
