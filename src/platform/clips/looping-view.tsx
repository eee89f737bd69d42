/*
 * Loops one animated value from 0 to 1 and reads opacity, scale and shift from it through the
 * frames. The native driver runs it, so a busy script doesn't stall it.
 */
import { useEffect } from "react";
import { Animated, Easing, useAnimatedValue } from "react-native";
import { isRightToLeft } from "../drawing/layout-direction";
import type { LoopFrame, LoopingViewProps } from "./looping-view.types";

/** Runs through its frames again and again while it shows, also while the script is busy. */
export function LoopingView({ duration, frames, style, ...props }: LoopingViewProps) {
  const run = useAnimatedValue(0);
  useEffect(() => {
    const timing = { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true };
    const loop = Animated.loop(Animated.timing(run, timing));
    loop.start();
    return () => loop.stop();
  }, [run, duration]);

  // Frames at 0, 0.5 and 1 with opacities 0, 1 and 0 give 0.5 at a quarter of the run.
  const along = (read: (frame: LoopFrame) => number) =>
    run.interpolate({ inputRange: frames.map(({ at }) => at), outputRange: frames.map(read) });
  const opacity = along((frame) => frame.opacity);
  const scale = along((frame) => frame.scale ?? 1);
  const translateX = along(({ x = 0 }) => (isRightToLeft() ? -x : x));
  // The shift stands before the scale, so its distance isn't scaled along.
  const transform = [{ translateX }, { scale }];
  return <Animated.View {...props} style={[style, { opacity, transform }]} />;
}
