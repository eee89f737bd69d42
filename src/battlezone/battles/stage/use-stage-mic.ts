import { useState } from "react";
import type { Return } from "../../../ui/user-here";
import { allowMic } from "../../core/fight-media";

/**
 * The user's microphone. It opens with the right to speak, when the phone allows it already; from then
 * on the user says. Another role begins anew, and after long away it waits for a press.
 */
export function useStageMic(
  canSpeak: boolean,
  isAllowed: boolean,
  { needsGoOn, goOn }: Pick<Return, "needsGoOn" | "goOn">,
) {
  /** What the user has said; null before that. */
  const [choice, choose] = useState<boolean | null>(null);
  const [couldSpeak, setCouldSpeak] = useState(canSpeak);
  if (couldSpeak !== canSpeak) {
    setCouldSpeak(canSpeak);
    choose(null);
  }
  const isOn = canSpeak && isAllowed && !needsGoOn && choice !== false;
  async function toggle() {
    if (isOn) return choose(false);
    if (!(await allowMic())) return;
    choose(true);
    goOn();
  }
  return {
    isOn,
    /** It is on, and nobody has pressed for it. */
    isByItself: isOn && choice === null,
    toggle: () => void toggle(),
    close: () => choose(false),
  };
}
