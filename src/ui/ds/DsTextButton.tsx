/*
 * A pill of words without a background of its own, built straight on `ScalePressable`.
 * `DsButton.tsx` exports a component of the same name that is built on `LabelButton`, so the
 * import path decides which one a screen gets. A screen reader hears `label` unless
 * `accessibilityLabel` is given.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { pillStyle } from "../look/pill";
import { useDsTheme } from "../look/theme";
import { typography } from "../look/typography";
import { ScalePressable } from "../ScalePressable";
import { Text } from "../text";

interface DsTextButtonProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

export function DsTextButton({
  label,
  onPress,
  disabled,
  style,
  accessibilityLabel = label,
}: DsTextButtonProps) {
  const { scheme } = useDsTheme();
  return (
    <ScalePressable
      role="button"
      aria-label={accessibilityLabel}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, style]}
    >
      <Text style={[typography.labelLarge, { color: scheme.onBackground }]}>{label}</Text>
    </ScalePressable>
  );
}

const styles = StyleSheet.create({ button: { ...pillStyle, alignItems: "center" } });
