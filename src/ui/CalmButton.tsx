import type { ComponentProps } from "react";
import { useReduceMotion } from "./reduce-motion";
import { ScalePressable } from "./ScalePressable";

/** A button that shrinks under the finger, unless the phone asks for less motion. */
export function CalmButton({
  static: still = false,
  ...props
}: ComponentProps<typeof ScalePressable>) {
  const lessMotion = useReduceMotion();
  return <ScalePressable role="button" {...props} static={still || lessMotion} />;
}
