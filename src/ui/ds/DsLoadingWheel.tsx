import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { homeGlowCardFace, homeOnGlow } from "../glow/glow";
import { radius, spacing } from "../look/metrics";
import { useDsTheme } from "../look/theme";
import { typography } from "../look/typography";
import { RippleGrid } from "../RippleGrid";
import { Text } from "../text";

interface DsLoadingWheelProps {
  label?: string;
  /** A card over what is loading. */
  overlay?: boolean;
  /** Covers the whole parent and takes its touches; the wheel lies in the middle, on a card. */
  blocking?: boolean;
  /** Stands in a page on the glow, which can be too bright for its words: the wheel lies on a card there too. */
  onGlow?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function DsLoadingWheel({
  label = "Loading",
  overlay = false,
  blocking = false,
  onGlow = blocking,
  style,
}: DsLoadingWheelProps) {
  const { scheme } = useDsTheme();
  const overlayCard = [styles.card, { backgroundColor: `${scheme.surfaceElevated}F2` }];
  const card = onGlow ? [styles.card, homeGlowCardFace] : overlay && overlayCard;
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      style={[styles.box, blocking && styles.blocking, style]}
    >
      <View style={[styles.wheel, card]}>
        <RippleGrid />
        {label !== "" && (
          <Text style={[styles.label, { color: onGlow ? homeOnGlow.ink : scheme.onSurface }]}>
            {label}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: "center", justifyContent: "center" },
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
