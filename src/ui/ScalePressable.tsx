import type { ComponentPropsWithRef } from "react";
import { motion } from "./look/metrics";
import { Pressable } from "./pressable";

interface ScalePressableProps extends ComponentPropsWithRef<typeof Pressable> {
  /** Never shrinks. `CalmButton` sets it while the phone asks for less motion. */
  static?: boolean;
  pressScale?: number;
}

const ripple = { color: "rgba(41, 37, 36, 0.08)" };

/** A pressable that shrinks under the finger, at once and without animation. */
export function ScalePressable({
  static: still = false,
  pressScale = motion.pressScale,
  style,
  ...props
}: ScalePressableProps) {
  const shrinks = !still && !props.disabled;
  return (
    <Pressable
      android_ripple={ripple}
      // What rests fades as a whole: see `SteadyView`.
      needsOffscreenAlphaCompositing
      {...props}
      style={(state) => {
        const base = typeof style === "function" ? style(state) : style;
        return shrinks && state.pressed ? [base, { transform: [{ scale: pressScale }] }] : base;
      }}
    />
  );
}
