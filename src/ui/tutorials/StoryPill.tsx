import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { homeUiFace } from "../home-look";
import { useReduceMotion } from "../reduce-motion";
import { ScalePressable } from "../ScalePressable";
import { Text } from "../text";
import { type StoryTone, storyTones } from "./story-tones";

interface StoryPillProps {
  label: string;
  tone: StoryTone;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  labelStyle: StyleProp<TextStyle>;
}

/** A button with words, on a picture. */
export function StoryPill({ label, tone, onPress, style, labelStyle }: StoryPillProps) {
  const { fill, ink, ripple } = storyTones[tone];
  return (
    <ScalePressable
      static={useReduceMotion()}
      role="button"
      aria-label={label}
      android_ripple={{ color: ripple }}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: fill }, style]}
    >
      <Text style={[homeUiFace("600"), { color: ink }, labelStyle]}>{label}</Text>
    </ScalePressable>
  );
}

const styles = StyleSheet.create({
  pill: { alignItems: "center", justifyContent: "center", borderRadius: 999 },
});
