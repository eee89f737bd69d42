/*
 * Hands the frames to the browser's own animation of the element, which repeats until the view
 * goes or its run changes.
 */
import { useLayoutEffect, useRef } from "react";
import { View } from "react-native";
import { isRightToLeft } from "../drawing/layout-direction";
import type { LoopingViewProps } from "./looping-view.types";

export function LoopingView({ duration, frames, ...props }: LoopingViewProps) {
  const view = useRef<View>(null);
  // Starts before the first paint, so the unanimated look doesn't flash. A new frames array
  // restarts the run, even with equal contents.
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const run = element.animate(
      frames.map(({ at, opacity, scale = 1, x = 0 }) => ({
        offset: at,
        opacity,
        scale,
        translate: `${isRightToLeft() ? -x : x}px`,
      })),
      { duration, iterations: Number.POSITIVE_INFINITY },
    );
    return () => run.cancel();
  }, [duration, frames]);
  return <View {...props} ref={view} />;
}
