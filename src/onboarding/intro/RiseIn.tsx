import { type ReactNode, useEffect } from "react";
import { Animated, Easing, type StyleProp, useAnimatedValue, type ViewStyle } from "react-native";
import { nativeDriver } from "../../platform/drawing/animation";
import type { MediaMotion } from "./media-motion";

const RISE_MS = 460;
const RISE = 12;

interface RiseInProps extends MediaMotion {
  /** From the moment when the page becomes current, in milliseconds. */
  delay: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** An item that rises into its place each time that its page becomes current. */
export function RiseIn({ active, reduceMotion, delay, style, children }: RiseInProps) {
  const progress = useAnimatedValue(reduceMotion ? 1 : 0);

  useEffect(() => {
    if (reduceMotion) progress.setValue(1);
    if (reduceMotion || !active) return;
    progress.setValue(0);
    const rise = Animated.timing(progress, {
      toValue: 1,
      duration: RISE_MS,
      delay,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    });
    rise.start();
    return () => rise.stop();
  }, [progress, active, reduceMotion, delay]);

  const offset = progress.interpolate({ inputRange: [0, 1], outputRange: [RISE, 0] });
  return (
    <Animated.View style={[style, { opacity: progress, transform: [{ translateY: offset }] }]}>
      {children}
    </Animated.View>
  );
}
