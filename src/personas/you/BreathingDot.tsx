import { StyleSheet, View } from "react-native";
import { LoopingView } from "../../platform/clips/looping-view";
import { homeOnGlow } from "../../ui/glow/glow";
import { useReduceMotion } from "../../ui/reduce-motion";

const BEAT_MS = 2800;
const FAINTEST = 0.65;
const STEPS = 16;

/** Down and up again, slowly at both ends. */
const FRAMES = Array.from({ length: STEPS + 1 }, (_, step) => {
  const at = step / STEPS;
  const value = 1 - ((1 - FAINTEST) * (1 - Math.cos(2 * Math.PI * at))) / 2;
  return { at, opacity: value, scale: value };
});

/** Beats slowly, unless the phone asks for less motion. */
export const BreathingDot = () =>
  useReduceMotion() ? (
    <View style={styles.dot} />
  ) : (
    <LoopingView duration={BEAT_MS} frames={FRAMES} style={styles.dot} />
  );

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: homeOnGlow.ink },
});
