import { useState } from "react";
import { allowMic, useFightMedia } from "../../core/fight-media";
import type { ZonePerson } from "../../core/zones-client";
import type { RoomStatus } from "../../live-video/live-room.types";

const CONNECTING: RoomStatus = { joined: false, connecting: true, canHear: false };
const NOBODY: ReadonlySet<string> = new Set();

interface ZoneVoice {
  you: ZonePerson | undefined;
  isFighting: boolean;
  /** The microphone was switched on outside. */
  startMic: boolean;
}

/** What the user sends into a private zone, and how its live room is doing. */
export function useZoneMedia({ you, isFighting, startMic }: ZoneVoice) {
  const { grants, ask } = useFightMedia();
  const [status, setStatus] = useState(CONNECTING);
  const [openMics, setOpenMics] = useState(NOBODY);
  const [error, setError] = useState("");
  const [isWanted, setWanted] = useState(startMic);
  const hasMicRole = Boolean(you?.is_host || you?.is_speaker);
  const canTalk = hasMicRole || isFighting;
  // A role or a grant that comes later must not open it by itself.
  if (isWanted && (!canTalk || (status.joined && !grants.mic))) setWanted(false);

  const isOn = isWanted && canTalk && grants.mic;
  async function toggle() {
    if (!status.joined) return;
    if (isOn) return setWanted(false);
    if (await allowMic()) setWanted(true);
  }

  return {
    /** On the user's own card, which only hosts and speakers can switch it by. */
    mic: {
      isOn,
      canSwitch: hasMicRole,
      isReady: status.joined,
      toggle: () => void toggle(),
    },
    canTalk,
    hasCamera: isFighting && grants.camera,
    /** Asks for camera and microphone. */
    ask,
    status,
    /** Whose microphones are open, by their names in the live room. */
    openMics,
    error,
    setStatus,
    setOpenMics,
    setError,
  };
}
