import { useRef, useState } from "react";
import { wait } from "../platform/wait";

/** Long enough to see that the press was heard, however soon it fails again. */
const SEEN_MS = 400;

/** For a button that asks once more for what failed: from the press to the answer it shows that, and asks no second time. */
export function useAsking() {
  const [isAsking, setAsking] = useState(false);
  const isUnderWay = useRef(false);
  return {
    isAsking,
    async ask(question: () => Promise<unknown>): Promise<void> {
      if (isUnderWay.current) return;
      isUnderWay.current = true;
      setAsking(true);
      await Promise.allSettled([question(), wait(SEEN_MS)]);
      isUnderWay.current = false;
      setAsking(false);
    },
  };
}
