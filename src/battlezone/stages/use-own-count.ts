import { useEffect, useState } from "react";
import { pulseRep, speakPose } from "../../platform/battlezone/speech";
import { createStore } from "../../platform/store";

/** The user's reps. The phone counts them at once, the server hears of them later. */
export function useOwnCount(heard: number) {
  const [count] = useState(() => createStore(heard));
  useEffect(() => count.set(Math.max(count.get(), heard)), [count, heard]);
  return {
    count,
    addRep() {
      count.set(count.get() + 1);
      pulseRep();
      speakPose(String(count.get()));
    },
  };
}
