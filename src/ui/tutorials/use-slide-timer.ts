import { useEffect, useEffectEvent } from "react";
import type { Store } from "../../platform/store";

/**
 * While it runs, fills the slide's progress at the pace of so many seconds from empty to full, and
 * tells when it is full. After a pause it goes on from where it stood.
 */
export function useSlideTimer(
  running: boolean,
  seconds: number,
  progress: Store<number>,
  onFull: () => void,
) {
  const tellFull = useEffectEvent(onFull);
  useEffect(() => {
    if (!running) return;
    const total = seconds * 1000;
    let start: number | undefined;
    let frame = requestAnimationFrame(function advance(now) {
      start ??= now - progress.get() * total;
      progress.set(Math.min(1, (now - start) / total));
      if (progress.get() < 1) frame = requestAnimationFrame(advance);
      else tellFull();
    });
    return () => cancelAnimationFrame(frame);
  }, [running, seconds, progress]);
}
