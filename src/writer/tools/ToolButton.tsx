import type { ComponentProps } from "react";
import { useReduceMotion } from "../../ui/reduce-motion";
import { ScalePressable } from "../../ui/ScalePressable";

/** A button that shrinks under the finger, unless the phone asks for less motion. */
export function ToolButton({
  static: still = false,
  ...props
}: ComponentProps<typeof ScalePressable>) {
  const lessMotion = useReduceMotion();
  return <ScalePressable role="button" {...props} static={still || lessMotion} />;
}
