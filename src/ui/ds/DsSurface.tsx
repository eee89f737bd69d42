/*
 * A rounded card that lies raised on its shadow, or flat with a wash of colour while `selected`.
 * The caller's `style` comes last, so it can override the padding, the colour and the shadow.
 */
import { StyleSheet, View, type ViewProps } from "react-native";
import { radius, spacing } from "../look/metrics";
import { whisperShadow } from "../look/shadows";
import { useDsTheme } from "../look/theme";

interface DsSurfaceProps extends ViewProps {
  selected?: boolean;
  padded?: boolean;
}

export function DsSurface({ selected = false, padded = true, style, ...props }: DsSurfaceProps) {
  const { scheme } = useDsTheme();
  const look = selected
    ? { backgroundColor: scheme.selectionWash }
    : { backgroundColor: scheme.surfaceElevated, boxShadow: whisperShadow };
  return <View {...props} style={[styles.card, padded && styles.padded, look, style]} />;
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm, borderRadius: radius.lg },
  padded: { padding: spacing.md },
});
