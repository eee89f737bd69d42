import type { ComponentProps } from "react";
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { CalmButton } from "../CalmButton";
import { homeUiFace } from "../look/home-look";
import { Text } from "../text";
import { type StoryTone, storyTones } from "./story-tones";

interface StoryPillProps extends Pick<ComponentProps<typeof CalmButton>, "hitSlop"> {
  label: string;
  tone: StoryTone;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  labelStyle: StyleProp<TextStyle>;
}

/** A button with words, on a picture. */
export function StoryPill({ label, tone, style, labelStyle, ...pressable }: StoryPillProps) {
  const { fill, ink, ripple } = storyTones[tone];
  return (
    <CalmButton
      {...pressable}
      aria-label={label}
      android_ripple={{ color: ripple }}
      style={[styles.pill, { backgroundColor: fill }, style]}
    >
      <Text style={[homeUiFace("600"), { color: ink }, labelStyle]}>{label}</Text>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  pill: { alignItems: "center", justifyContent: "center", borderRadius: 999 },
});
