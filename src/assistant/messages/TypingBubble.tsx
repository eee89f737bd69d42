import { StyleSheet, View } from "react-native";
import { LoopingView } from "../../platform/clips/looping-view";
import { homeOnGlow } from "../../ui/glow/glow";
import { useReduceMotion } from "../../ui/reduce-motion";
import { bubble } from "./bubble";

/** There and back again. */
const RUN_MS = 1800;
const DIM = 0.35;

/** Each dot is bright a little later than the one before, and on the way back a little earlier. */
const DOTS = [0.125, 0.25, 0.375].map((bright) => [
  { at: 0, opacity: DIM },
  { at: bright, opacity: 1 },
  { at: 0.5, opacity: DIM },
  { at: 1 - bright, opacity: 1 },
  { at: 1, opacity: DIM },
]);

/** Shows that the assistant is at it. */
export function TypingBubble() {
  const lessMotion = useReduceMotion();
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Assistant is writing"
      style={[bubble.theirs, styles.bubble]}
    >
      {DOTS.map((frames) =>
        lessMotion ? (
          <View key={frames[1].at} style={[styles.dot, styles.dim]} />
        ) : (
          <LoopingView key={frames[1].at} duration={RUN_MS} frames={frames} style={styles.dot} />
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { flexDirection: "row", gap: 6, paddingVertical: 14 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: homeOnGlow.ink },
  dim: { opacity: DIM },
});
