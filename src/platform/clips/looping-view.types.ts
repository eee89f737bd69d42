import type { ViewProps } from "react-native";

/** How a view looks at a point of its run, from 0 to 1. */
export interface LoopFrame {
  at: number;
  opacity: number;
  scale?: number;
  /** How far it has moved from its place towards where lines end. */
  x?: number;
}

export interface LoopingViewProps extends ViewProps {
  /** The length of a run in milliseconds. */
  duration: number;
  /** In order of time, the first at 0 and the last at 1. */
  frames: LoopFrame[];
}
