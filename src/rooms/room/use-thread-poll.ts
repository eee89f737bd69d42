import { useEffect } from "react";
import { isShutOut } from "../../services/http/api-error";
import type { OpenedRoom } from "./opened-room";

const EVERY_MS = 2_500;

/** Brings what others write, while the thread shows. One that fails is made up for by the next. */
export function useThreadPoll({ loadNewPosts, record }: OpenedRoom, isOn: boolean): void {
  useEffect(() => {
    if (!isOn) return;
    let isAsking = false;
    const timer = setInterval(async () => {
      if (isAsking) return;
      isAsking = true;
      await loadNewPosts().catch((failure: unknown) => {
        // Whoever was put out of the room hears it from the room.
        if (isShutOut(failure)) record.refresh();
      });
      isAsking = false;
    }, EVERY_MS);
    return () => clearInterval(timer);
  }, [loadNewPosts, record, isOn]);
}
