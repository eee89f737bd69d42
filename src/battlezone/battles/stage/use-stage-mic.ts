import { useState } from "react";
import { allowMic } from "../../core/fight-media";

/**
 * The user's microphone. It opens with the right to speak, when the phone allows it already; from then
 * on the user says. Another role begins anew.
 */
export function useStageMic(canSpeak: boolean, isAllowed: boolean) {
  /** What the user has said; null before that. */
  const [choice, choose] = useState<boolean | null>(null);
  const [couldSpeak, setCouldSpeak] = useState(canSpeak);
  if (couldSpeak !== canSpeak) {
    setCouldSpeak(canSpeak);
    choose(null);
  }
  const isOn = canSpeak && isAllowed && choice !== false;
  async function toggle() {
    if (isOn) choose(false);
    else if (await allowMic()) choose(true);
  }
  return {
    isOn,
    /** It is on, and nobody has pressed for it. */
    isByItself: isOn && choice === null,
    toggle: () => void toggle(),
    close: () => choose(false),
  };
}
