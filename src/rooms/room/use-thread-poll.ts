import { useEffect } from "react";
import type { OpenedRoom } from "./opened-room";

const EVERY_MS = 2_500;

/** Brings what others write, while the thread shows. One that fails is made up for by the next. */
export function useThreadPoll({ loadNewPosts }: OpenedRoom, isOn: boolean): void {
  useEffect(() => {
    if (!isOn) return;
    let isAsking = false;
    const timer = setInterval(async () => {
      if (isAsking) return;
      isAsking = true;
      await loadNewPosts().catch(() => {});
      isAsking = false;
    }, EVERY_MS);
    return () => clearInterval(timer);
  }, [loadNewPosts, isOn]);
}
