import { type ComponentPropsWithRef, type ReactNode, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { LineIcon } from "../LineIcon";
import { homeLook } from "../look/home-look";
import { TextInput } from "../text";
import { homeOnGlow } from "./glow";
import { glowLook } from "./glow-look";

interface GlowFieldProps extends ComponentPropsWithRef<typeof TextInput> {
  /** Stands before the text: the path of a `LineIcon`, or a mark of its own. */
  icon?: ReactNode;
  /** What stands behind the text, such as a button that clears it. */
  after?: ReactNode;
  /** Of the edge, while the user types. */
  focusColor?: string;
  fieldStyle?: StyleProp<ViewStyle>;
}

/** The text field of everything on the glow; with `multiline`, for some lines. */
export function GlowField({
  icon,
  after,
  focusColor = homeLook.coral,
  fieldStyle,
  style,
  onFocus,
  onBlur,
  ...props
}: GlowFieldProps) {
  const [isFocused, setFocused] = useState(false);
  const isOpen = props.editable !== false;
  return (
    <View
      style={[
        styles.field,
        props.multiline && styles.tall,
        isFocused && { borderColor: focusColor },
        !isOpen && styles.closed,
        fieldStyle,
      ]}
    >
      {typeof icon === "string" ? (
        <LineIcon path={icon} size={18} color={homeOnGlow.muted} />
      ) : (
        icon
      )}
      <TextInput
        {...props}
        style={[styles.input, props.multiline && styles.lines, style]}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
      />
      {after}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    ...glowLook.row,
    minHeight: 50,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
  tall: { alignItems: "flex-start" },
  closed: { borderColor: homeOnGlow.line },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    paddingHorizontal: 0,
    fontSize: 16,
    color: homeOnGlow.ink,
    // The edge tells of the focus, in place of the browser's outline.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  lines: { minHeight: 110, paddingVertical: 14, lineHeight: 22, textAlignVertical: "top" },
});
