import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Animated, Easing, StyleSheet, useAnimatedValue, useWindowDimensions } from "react-native";
import { nativeDriver } from "../../platform/drawing/animation";
import { useReduceMotion } from "../../ui/reduce-motion";

/** The sheet comes up from the foot of the screen, and goes back there before `onClose` is called. */
export function useSearchSheetMotion(onClose: () => void) {
  const { height } = useWindowDimensions();
  const lessMotion = useReduceMotion();
  const [phase, setPhase] = useState<"entering" | "shown" | "closing">(
    lessMotion ? "shown" : "entering",
  );
  const offset = useAnimatedValue(lessMotion ? 0 : height);
  const opacity = useAnimatedValue(lessMotion ? 1 : 0);

  const enter = useEffectEvent(() => {
    if (phase !== "entering") return;
    Animated.parallel([
      move(offset, 0, 300, Easing.out(Easing.cubic)),
      move(opacity, 1, 220, Easing.out(Easing.quad)),
    ]).start(({ finished }) => finished && setPhase("shown"));
  });
  useEffect(() => enter(), []);

  // Two presses can come before the next drawing.
  const isClosing = useRef(false);
  const requestClose = () => {
    if (isClosing.current) return;
    isClosing.current = true;
    if (lessMotion) {
      onClose();
      return;
    }
    setPhase("closing");
    Animated.parallel([
      move(offset, height, 260, Easing.in(Easing.cubic)),
      move(opacity, 0, 200, Easing.in(Easing.quad)),
    ]).start(({ finished }) => {
      if (finished) {
        onClose();
        return;
      }
      isClosing.current = false;
      setPhase("shown");
    });
  };

  return {
    requestClose,
    isClosing: phase === "closing",
    style: [
      styles.sheet,
      phase !== "shown" && { opacity, transform: [{ translateY: offset }] },
      // What is touched on its way out would open over the screen that the user goes back to.
      phase === "closing" && styles.closing,
    ],
  };
}

const move = (
  value: Animated.Value,
  toValue: number,
  duration: number,
  easing: (t: number) => number,
) => Animated.timing(value, { toValue, duration, easing, useNativeDriver: nativeDriver });

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  closing: { pointerEvents: "none" },
});
