import { StyleSheet } from "react-native";
import { LoopingView } from "../../platform/clips/looping-view";
import { useReduceMotion } from "../../ui/reduce-motion";

const SWEEP_MS = 1400;
const START = -120;
/** Past the right edge of a picture on any phone. */
const END = 440;
const STEPS = 8;

/** From 0 to 1, slowly at both ends. */
const eased = (at: number) => (at < 0.5 ? 2 * at * at : 1 - 2 * (1 - at) * (1 - at));

const FRAMES = Array.from({ length: STEPS + 1 }, (_, step) => {
  const at = step / STEPS;
  return { at, opacity: 0.55, x: START + eased(at) * (END - START) };
});

/** A light that sweeps over a picture again and again, unless the phone asks for less motion. */
export const ReadingShimmer = () =>
  useReduceMotion() ? null : (
    <LoopingView duration={SWEEP_MS} frames={FRAMES} style={styles.light} />
  );

const styles = StyleSheet.create({
  light: {
    position: "absolute",
    top: 0,
    bottom: 0,
    left: 0,
    width: 72,
    pointerEvents: "none",
    backgroundColor: "rgba(255, 255, 255, 0.55)",
  },
});
