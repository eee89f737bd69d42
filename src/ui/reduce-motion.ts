import { reduceMotion } from "../platform/drawing/reduce-motion";
import { useStore } from "../platform/store";

/** True while the system asks for less motion. */
export function useReduceMotion(): boolean {
  return useStore(reduceMotion);
}
