import { useState } from "react";
import { wait } from "../platform/wait";

/** Long enough to see that the press was heard, however soon it fails again. */
const SEEN_MS = 400;

/** For a button that asks once more for what failed: it shows that, and rests, until there is an answer. */
export function useAsking() {
  const [isAsking, setAsking] = useState(false);
  return {
    isAsking,
    async ask(question: () => Promise<unknown>): Promise<void> {
      setAsking(true);
      await Promise.allSettled([question(), wait(SEEN_MS)]);
      setAsking(false);
    },
  };
}
