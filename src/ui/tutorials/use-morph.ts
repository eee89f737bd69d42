import { useLayoutEffect, useState } from "react";
import { Animated, Easing, useAnimatedValue } from "react-native";

/**
 * Follows `open` from one shape to the other. The value runs from 0, closed, to 1, open; there is
 * no run when the shape is first drawn, nor while `instant` holds.
 */
export function useMorph(open: boolean, instant: boolean) {
  const value = useAnimatedValue(open ? 1 : 0);
  const [phase, setPhase] = useState<"closed" | "opening" | "open" | "closing">(
    open ? "open" : "closed",
  );

  const end = open ? "open" : "closed";
  const way = open ? "opening" : "closing";
  if (phase !== end && (instant || phase !== way)) setPhase(instant ? end : way);

  useLayoutEffect(() => {
    if (phase === "open" || phase === "closed") {
      value.setValue(phase === "open" ? 1 : 0);
      return;
    }
    const opening = phase === "opening";
    if (opening) value.setValue(0);
    const run = Animated.timing(value, {
      toValue: opening ? 1 : 0,
      duration: 340,
      easing: Easing.inOut(Easing.cubic),
      useNativeDriver: false,
    });
    run.start(({ finished }) => {
      if (finished) setPhase(opening ? "open" : "closed");
    });
    return () => run.stop();
  }, [phase, value]);

  return { phase, value };
}
