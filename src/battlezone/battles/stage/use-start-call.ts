import { useEffect, useRef } from "react";
import { speakPose } from "../../../platform/battlezone/speech";
import { steadyNow } from "../../../platform/steady-clock";
import { useSeen } from "../../../ui/user-here";
import { type StartMoment, silentCall, stepStartCall } from "./start-call";

/** Counts a fight in aloud, for as long as it is seen. */
export function useStartCall({ phase, isFighter, toStart, isLate }: StartMoment): void {
  const call = useRef(silentCall);
  const isSeen = useSeen();
  useEffect(() => {
    if (!isSeen) {
      // A running fight greets nobody twice: it can have ended meanwhile.
      call.current = { ...silentCall, isLive: call.current.isLive };
      return;
    }
    const step = stepStartCall(call.current, { phase, isFighter, toStart, isLate }, steadyNow());
    call.current = step.call;
    if (step.line) speakPose(step.line);
  }, [isSeen, phase, isFighter, toStart, isLate]);
}
