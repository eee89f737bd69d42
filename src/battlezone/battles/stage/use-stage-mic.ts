import { useState } from "react";
import { allowMic } from "../../core/fight-media";

/**
 * The user's microphone. It opens with the right to speak, when the phone allows it already; from then
 * on the user says. Another role begins anew.
 */
export function useStageMic(canSpeak: boolean, isAllowed: boolean) {
  const [isWanted, setWanted] = useState(true);
  const [couldSpeak, setCouldSpeak] = useState(canSpeak);
  if (couldSpeak !== canSpeak) {
    setCouldSpeak(canSpeak);
    setWanted(true);
  }
  const isOn = canSpeak && isAllowed && isWanted;
  async function toggle() {
    if (isOn) setWanted(false);
    else if (await allowMic()) setWanted(true);
  }
  return { isOn, toggle: () => void toggle(), close: () => setWanted(false) };
}
