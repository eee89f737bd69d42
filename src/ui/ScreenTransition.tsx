import { type ReactNode, useLayoutEffect, useRef } from "react";
import { Animated, StyleSheet, useAnimatedValue } from "react-native";
import { nativeDriver } from "../platform/drawing/animation";
import { OnePage } from "./OnePage";

const SLIDE = 18;
const FADE_MS = 160;
const SLIDE_MS = 200;

interface ScreenTransitionProps {
  /** What is shown: its next value is shown with a motion. */
  routeKey: unknown;
  /** Forward comes in from the right, back from the left. */
  direction?: "forward" | "back";
  /** Whether the first content moves too; later changes are without effect. */
  enter?: boolean;
  children: ReactNode;
}

/** The one motion by which a screen or a step arrives: a short fade with a slight slide. */
export function ScreenTransition({
  routeKey,
  direction = "forward",
  enter = true,
  children,
}: ScreenTransitionProps) {
  const start = direction === "back" ? -SLIDE : SLIDE;
  const opacity = useAnimatedValue(enter ? 0 : 1);
  const offset = useAnimatedValue(enter ? start : 0);
  const arrived = useRef(enter ? nothing : routeKey);

  // Before the new content is painted, else it would flash in its place.
  useLayoutEffect(() => {
    if (arrived.current === routeKey) return;
    arrived.current = routeKey;
    opacity.setValue(0);
    offset.setValue(start);
    Animated.parallel([
      Animated.timing(opacity, { toValue: 1, duration: FADE_MS, useNativeDriver: nativeDriver }),
      Animated.timing(offset, { toValue: 0, duration: SLIDE_MS, useNativeDriver: nativeDriver }),
    ]).start();
  });

  return (
    <Animated.View style={[styles.fill, { opacity, transform: [{ translateX: offset }] }]}>
      <OnePage page={routeKey}>{children}</OnePage>
    </Animated.View>
  );
}

const nothing: unknown = Symbol("nothing shown yet");

const styles = StyleSheet.create({ fill: { flex: 1 } });
