import { useState } from "react";
import type { ZonePerson } from "../../core/clients/zones-client";
import { allowMic, useFightMedia } from "../../core/fight-media";

interface ZoneVoice {
  you: ZonePerson | undefined;
  isFighting: boolean;
  /** The microphone was switched on outside. */
  startMic: boolean;
  /** The user is in the live room. */
  hasJoined: boolean;
}

/** What the user sends into a private zone. */
export function useZoneMedia({ you, isFighting, startMic, hasJoined }: ZoneVoice) {
  const { grants, ask } = useFightMedia();
  const [isWanted, setWanted] = useState(startMic);
  const hasMicRole = Boolean(you?.is_host || you?.is_speaker);
  const canTalk = hasMicRole || isFighting;
  // A role or a grant that comes later must not open it by itself.
  if (isWanted && (!canTalk || (hasJoined && !grants.mic))) setWanted(false);

  const isOn = isWanted && canTalk && grants.mic;
  async function toggle() {
    if (!hasJoined) return;
    if (isOn) return setWanted(false);
    if (await allowMic()) setWanted(true);
  }

  return {
    /** On the user's own card, which only hosts and speakers can switch it by. */
    mic: {
      isOn,
      canSwitch: hasMicRole,
      isReady: hasJoined,
      toggle: () => void toggle(),
    },
    onMicFailed: () => setWanted(false),
    canTalk,
    hasCamera: isFighting && grants.camera,
    /** Asks for camera and microphone. */
    ask,
  };
}
