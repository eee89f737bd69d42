import { type ReactNode, useLayoutEffect, useRef } from "react";
import { Animated, Dimensions, StyleSheet, useAnimatedValue } from "react-native";
import { nativeDriver } from "../../../platform/drawing/animation";
import { OnePage } from "../../../ui/OnePage";
import { useReduceMotion } from "../../../ui/reduce-motion";
import { easeOut, FADE_MS, SLIDE_MS } from "./slide-motion";

interface ScreenSlideProps {
  /** What is shown: its next value slides in. Null is nothing yet, and what follows on it just stands there. */
  routeKey: string | null;
  /** Forward comes in from the right, back from the left. */
  direction: "forward" | "back";
  children: ReactNode;
}

/** A view that slides in over the whole width whenever it is another one. */
export function ScreenSlide({ routeKey, direction, children }: ScreenSlideProps) {
  const lessMotion = useReduceMotion();
  const opacity = useAnimatedValue(1);
  const offset = useAnimatedValue(0);
  const shown = useRef(routeKey);

  // Before the new view is painted, else it would flash in its place.
  useLayoutEffect(() => {
    const before = shown.current;
    shown.current = routeKey;
    if (before === null || routeKey === null || before === routeKey) return;
    const { width } = Dimensions.get("window");
    opacity.setValue(lessMotion ? 0 : 1);
    offset.setValue(lessMotion ? 0 : direction === "back" ? -width : width);
    const motion = { easing: easeOut, useNativeDriver: nativeDriver };
    Animated.parallel([
      Animated.timing(opacity, { ...motion, toValue: 1, duration: FADE_MS }),
      Animated.timing(offset, { ...motion, toValue: 0, duration: SLIDE_MS }),
    ]).start();
  });

  return (
    <Animated.View style={[styles.view, { opacity, transform: [{ translateX: offset }] }]}>
      <OnePage page={routeKey}>{children}</OnePage>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, overflow: "hidden" } });
