import { StyleSheet, View } from "react-native";
import { LoopingView } from "../../platform/clips/looping-view";
import { homeLook } from "../../ui/home-look";
import { useReduceMotion } from "../../ui/reduce-motion";

const BEAT_MS = 1400;

/** Up and down again, slowly at both ends. */
const FRAMES = [0.35, 0.43, 0.675, 0.92, 1, 0.92, 0.675, 0.43, 0.35].map((opacity, step, all) => ({
  at: step / (all.length - 1),
  opacity,
}));

/** A small lamp that beats while something goes on. */
export function PulseDot({ active }: { active: boolean }) {
  const lessMotion = useReduceMotion();
  if (active && !lessMotion) {
    return <LoopingView duration={BEAT_MS} frames={FRAMES} style={styles.dot} />;
  }
  return <View style={[styles.dot, !active && styles.resting]} />;
}

const styles = StyleSheet.create({
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: homeLook.coral },
  resting: { opacity: 0.45 },
});
