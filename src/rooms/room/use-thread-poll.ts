import { useEffect } from "react";
import { onNewChance } from "../../platform/app-life/new-chance";
import { pauseAfter } from "../../services/server-data/pause-after";
import type { OpenedRoom } from "./opened-room";

const EVERY_MS = 2_500;

/** Brings what others write, while the thread shows. One that fails is made up for by the next. */
export function useThreadPoll({ loadNewPosts }: OpenedRoom, isOn: boolean): void {
  useEffect(() => {
    if (!isOn) return;
    let timer = setTimeout(poll, EVERY_MS);
    let isAsking = false;
    let isOver = false;
    let failures = 0;

    async function poll(): Promise<void> {
      if (isAsking) return;
      clearTimeout(timer);
      isAsking = true;
      try {
        await loadNewPosts();
        failures = 0;
      } catch {
        failures += 1;
      }
      isAsking = false;
      if (!isOver) timer = setTimeout(poll, Math.max(EVERY_MS, failures && pauseAfter(failures)));
    }
    const stop = onNewChance(poll);
    return () => {
      isOver = true;
      clearTimeout(timer);
      stop();
    };
  }, [loadNewPosts, isOn]);
}
