import type { ComponentPropsWithRef } from "react";
import { StyleSheet } from "react-native";
import { typeface } from "../../../ui/look/typefaces";
import { Text } from "../../../ui/text";
import { stage } from "./stage";

interface DsTextProps extends ComponentPropsWithRef<typeof Text> {
  variant?: keyof typeof stageText;
  tone?: keyof typeof TONES;
}

const TONES = { default: stage.ink, onSurfaceVariant: stage.muted, error: stage.danger };

/** The words of a live stage. */
export const DsText = ({
  variant = "bodyMedium",
  tone = "default",
  style,
  ...props
}: DsTextProps) => <Text {...props} style={[stageText[variant], { color: TONES[tone] }, style]} />;

// A face, never a weight: by a weight that it has no file for, the phone leaves the app's typeface.
const medium = typeface("medium");

export const stageText = StyleSheet.create({
  headlineMedium: { ...medium, fontSize: 32, letterSpacing: -0.6 },
  headlineSmall: { ...medium, fontSize: 24, letterSpacing: -0.4 },
  titleMedium: { ...medium, fontSize: 18 },
  titleSmall: { ...medium, fontSize: 15 },
  labelLarge: { ...medium, fontSize: 11, letterSpacing: 1.1, textTransform: "uppercase" },
  bodyLarge: { ...medium, fontSize: 16 },
  bodyMedium: { ...medium, fontSize: 14 },
  bodySmall: { ...medium, fontSize: 12 },
});
