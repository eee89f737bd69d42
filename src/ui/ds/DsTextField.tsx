/*
 * A themed text field that tracks its own focus to colour its border. The text itself stays with
 * the caller, through the props handed on to `TextInput`.
 */
import { type ComponentPropsWithRef, useState } from "react";
import { type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { softly } from "../look/palette";
import { pillStyle } from "../look/pill";
import { useDsTheme } from "../look/theme";
import { typography } from "../look/typography";
import { TextInput, withoutOutline } from "../text";

interface DsTextFieldProps extends ComponentPropsWithRef<typeof TextInput> {
  containerStyle?: StyleProp<TextStyle>;
}

export function DsTextField({
  style,
  containerStyle,
  onFocus,
  onBlur,
  ...props
}: DsTextFieldProps) {
  const { appearance, scheme } = useDsTheme();
  const [isFocused, setFocused] = useState(false);
  const look = {
    color: scheme.onSurface,
    backgroundColor: scheme.surfaceVariant,
    borderColor: isFocused ? scheme.primary : scheme.outline,
  };
  // A caller's `placeholderTextColor` wins, as the spread follows it. The two focus handlers stand
  // after the spread, and so call the caller's own themselves; without that, `onFocus` and
  // `onBlur` taken out of the props would never run.
  return (
    <TextInput
      placeholderTextColor={appearance === "dark" ? scheme.onSurfaceVariant : softly.fieldInk}
      {...props}
      style={[styles.field, look, containerStyle, style]}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    ...pillStyle,
    ...typography.bodyLarge,
    borderWidth: 2,
    ...withoutOutline,
  },
});
