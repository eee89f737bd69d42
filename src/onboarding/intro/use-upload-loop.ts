import { useLayoutEffect, useRef, useState } from "react";
import { Animated, Easing, useAnimatedValue, type View } from "react-native";
import { setWidth } from "../../platform/drawing/set-width";
import type { MediaMotion } from "./media-motion";

// It moves a width, which the phone can't do without the script.
const plain = { useNativeDriver: false };

/** An upload that starts again and again while its page is current, and fills the bar. */
export function useUploadLoop({ active, reduceMotion }: MediaMotion) {
  const progress = useAnimatedValue(0);
  const bar = useRef<View>(null);
  const [percent, setPercent] = useState(0);

  useLayoutEffect(() => {
    const listener = progress.addListener(({ value }) => {
      // Not by an animated view, which a browser draws anew for each frame.
      if (bar.current) setWidth(bar.current, `${value * 100}%`);
      setPercent(uploadPercent(value));
    });
    return () => progress.removeListener(listener);
  }, [progress]);

  useLayoutEffect(() => {
    if (reduceMotion) progress.setValue(1);
    if (reduceMotion || !active) return;
    progress.setValue(0);
    const easing = Easing.out(Easing.cubic);
    const upload = Animated.loop(
      Animated.sequence([
        Animated.timing(progress, { ...plain, toValue: 1, duration: 1400, easing }),
        Animated.timing(progress, { ...plain, toValue: 0, duration: 1, delay: 900 }),
      ]),
    );
    upload.start();
    return () => upload.stop();
  }, [progress, active, reduceMotion]);

  return { bar, percent };
}

/** What an upload says of itself: tens, and 100 only when it is as good as done. */
function uploadPercent(progress: number): number {
  return progress >= 0.995 ? 100 : Math.min(90, Math.round(progress * 10) * 10);
}
