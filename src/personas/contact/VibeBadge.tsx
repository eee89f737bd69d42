import { StyleSheet, View } from "react-native";
import { LoopingView } from "../../platform/clips/looping-view";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { useReduceMotion } from "../../ui/reduce-motion";
import { Text } from "../../ui/text";
import { PERSONALITY_VIBE_BADGE } from "./vibe-traits";

export const VibeBadge = () => (
  <View style={styles.badge}>
    <Text style={styles.words}>🔥 {PERSONALITY_VIBE_BADGE}</Text>
    <Lamp />
  </View>
);

const Lamp = () =>
  useReduceMotion() ? (
    <View style={styles.dot} />
  ) : (
    <LoopingView duration={1400} frames={PULSE} style={styles.dot} />
  );

/** Brightens and dims, slowly at both ends. */
const PULSE = [
  { at: 0, opacity: 0.35 },
  { at: 0.125, opacity: 0.43 },
  { at: 0.25, opacity: 0.675 },
  { at: 0.375, opacity: 0.92 },
  { at: 0.5, opacity: 1 },
  { at: 0.625, opacity: 0.92 },
  { at: 0.75, opacity: 0.675 },
  { at: 0.875, opacity: 0.43 },
  { at: 1, opacity: 0.35 },
];

const styles = StyleSheet.create({
  badge: {
    ...glowLook.row,
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
  words: { ...glowText.caption, color: homeOnGlow.ink },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: homeLook.emerald },
});
