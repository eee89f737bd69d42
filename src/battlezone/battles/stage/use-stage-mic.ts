import { useState } from "react";

/**
 * The user's microphone. It opens with the right to speak, when the phone allows it already; from then
 * on the user says. Another role begins anew.
 */
export function useStageMic(canSpeak: boolean, isAllowed: boolean) {
  const [choice, setChoice] = useState<boolean | null>(null);
  const [couldSpeak, setCouldSpeak] = useState(canSpeak);
  if (couldSpeak !== canSpeak) {
    setCouldSpeak(canSpeak);
    setChoice(null);
  }
  const isOn = canSpeak && (choice ?? isAllowed);
  return { isOn, toggle: () => setChoice(!isOn) };
}
