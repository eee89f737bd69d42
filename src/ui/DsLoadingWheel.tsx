/*
 * Shows a ripple grid with an optional label under it, announced as a single progress bar. It
 * stands plainly in the layout, on a card, or stretched over its parent.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { radius, spacing } from "./metrics";
import { RippleGrid } from "./RippleGrid";
import { Text } from "./text";
import { useDsTheme } from "./theme";
import { typography } from "./typography";

interface DsLoadingWheelProps {
  label?: string;
  /** A card over what is loading. */
  overlay?: boolean;
  /** Covers the whole parent and takes its touches. */
  blocking?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * With `blocking` set, `overlay` has no effect. An empty label removes the visible text and leaves
 * the progress bar without a spoken name too.
 */
export function DsLoadingWheel({
  label = "Loading",
  overlay = false,
  blocking = false,
  style,
}: DsLoadingWheelProps) {
  const { scheme } = useDsTheme();
  // "F2" is appended as the alpha byte, 242 of 255 or about 95% opaque, so `surfaceElevated` has
  // to be a six-digit hex colour.
  const card = overlay && [styles.card, { backgroundColor: `${scheme.surfaceElevated}F2` }];
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      style={[styles.wheel, blocking ? styles.blocking : card, style]}
    >
      <RippleGrid />
      {label !== "" && <Text style={[styles.label, { color: scheme.onSurface }]}>{label}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: {
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    padding: spacing.md,
  },
  blocking: { ...StyleSheet.absoluteFill, zIndex: 40, padding: spacing.lg },
  card: { minWidth: 96, minHeight: 96, borderRadius: radius.lg },
  label: { ...typography.labelLarge, textAlign: "center" },
});
