import { useEffect, useRef } from "react";
import { speakPose, stopPoseSpeak } from "../../../platform/battlezone/speech";
import { useOnScreen } from "../../core/on-screen";
import { type StartMoment, silentCall, stepStartCall } from "./start-call";

/** Counts a fight in aloud, for as long as it is on screen. */
export function useStartCall({ phase, isFighter, toStart, isLate }: StartMoment): void {
  const call = useRef(silentCall);
  const isOnScreen = useOnScreen();
  useEffect(() => {
    if (!isOnScreen) return;
    const step = stepStartCall(call.current, { phase, isFighter, toStart, isLate }, Date.now());
    call.current = step.call;
    if (step.line) speakPose(step.line);
  }, [isOnScreen, phase, isFighter, toStart, isLate]);

  useEffect(() => {
    if (!isOnScreen) return;
    return () => {
      call.current = silentCall;
      stopPoseSpeak();
    };
  }, [isOnScreen]);
}
