import { useEffect, useState } from "react";
import { Animated, Easing, useAnimatedValue } from "react-native";
import type { MediaMotion } from "./media-motion";
import { uploadPercent } from "./upload-percent";

// It moves a width, which the phone can't do without the script.
const plain = { useNativeDriver: false };

/** An upload that starts again and again while its page is current. */
export function useUploadLoop({ active, reduceMotion }: MediaMotion) {
  const start = reduceMotion ? 1 : 0;
  const progress = useAnimatedValue(start);
  const [percent, setPercent] = useState(() => uploadPercent(start));

  useEffect(() => {
    const listener = progress.addListener(({ value }) => setPercent(uploadPercent(value)));
    return () => progress.removeListener(listener);
  }, [progress]);

  useEffect(() => {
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

  return { progress, percent };
}
