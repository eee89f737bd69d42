import { useState } from "react";
import { allowMic, useFightMedia } from "../../core/fight-media";
import type { RoomStatus } from "../../live-video/live-room.types";

const CONNECTING: RoomStatus = { joined: false, connecting: true, canHear: false };

interface ZoneVoice {
  /** Hosts, speakers and who fights. */
  canTalk: boolean;
  isFighting: boolean;
  /** The microphone was switched on outside. */
  startMic: boolean;
}

/** What the user sends into a private zone, and how its live room is doing. */
export function useZoneMedia({ canTalk, isFighting, startMic }: ZoneVoice) {
  const { grants, ask } = useFightMedia();
  const [status, setStatus] = useState(CONNECTING);
  const [error, setError] = useState("");
  const [isWanted, setWanted] = useState(startMic);
  // A role or a grant that comes later must not open it by itself.
  if (isWanted && (!canTalk || (status.joined && !grants.mic))) setWanted(false);

  const isOn = isWanted && canTalk && grants.mic;
  async function toggle() {
    if (!status.joined) return;
    if (isOn) return setWanted(false);
    if (await allowMic()) setWanted(true);
  }

  return {
    mic: { isOn, toggle: () => void toggle() },
    hasCamera: isFighting && grants.camera,
    /** Asks for camera and microphone. */
    ask,
    status,
    error,
    setStatus,
    setError,
  };
}
