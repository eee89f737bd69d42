/*
 * Shows a short text as a chip, filled or outlined. With `onPress` it is a button that shrinks to
 * its text; without, the same face is a plain view that has no button role.
 */
import { StyleSheet, View } from "react-native";
import { geometry } from "../look/metrics";
import { pillStyle } from "../look/pill";
import { whisperShadow } from "../look/shadows";
import { useDsTheme } from "../look/theme";
import { typography } from "../look/typography";
import { ScalePressable } from "../ScalePressable";
import { Text } from "../text";

interface DsSuggestionProps {
  label: string;
  filled?: boolean;
  /** Left out, the chip only shows its text. */
  onPress?: () => void;
}

export function DsSuggestion({ label, filled = false, onPress }: DsSuggestionProps) {
  const { scheme } = useDsTheme();
  // The filled chip keeps its border, only transparent, so both kinds measure the same.
  const look = filled
    ? { backgroundColor: scheme.primary, borderColor: "transparent", boxShadow: whisperShadow }
    : { backgroundColor: scheme.surfaceElevated, borderColor: scheme.outline };
  const ink = filled ? scheme.onPrimary : scheme.onBackground;
  const text = <Text style={[typography.labelLarge, { color: ink }]}>{label}</Text>;

  // Both branches share `look` and `text`, so a change to either shows in the chip that can be
  // pressed and in the one that can't.
  if (!onPress) return <View style={[styles.chip, look]}>{text}</View>;
  return (
    <ScalePressable role="button" aria-label={label} onPress={onPress} style={[styles.chip, look]}>
      {text}
    </ScalePressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    ...pillStyle,
    alignSelf: "flex-start",
    maxWidth: "100%",
    borderWidth: 1,
    // Half the height of one line: rounder ends would cut into a text of several.
    borderRadius: geometry.ctaHeight / 2,
  },
});
