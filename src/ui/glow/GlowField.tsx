import { type ComponentPropsWithRef, type ReactNode, useState } from "react";
import {
  type BlurEvent,
  type FocusEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { LineIcon } from "../LineIcon";
import { homeLook } from "../look/home-look";
import { TextInput, withoutOutline } from "../text";
import { homeOnGlow } from "./glow";
import { glowLook } from "./glow-look";
import { LineField } from "./LineField";

interface GlowFieldProps extends ComponentPropsWithRef<typeof TextInput> {
  value: string;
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
  const field = {
    ...props,
    onFocus: (event: FocusEvent) => {
      setFocused(true);
      onFocus?.(event);
    },
    onBlur: (event: BlurEvent) => {
      setFocused(false);
      onBlur?.(event);
    },
  };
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
      {props.multiline ? (
        <TextInput {...field} style={[styles.lines, style]} />
      ) : (
        <LineField {...field} style={style} />
      )}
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
  lines: {
    flex: 1,
    minWidth: 0,
    minHeight: 110,
    paddingHorizontal: 0,
    paddingVertical: 14,
    textAlignVertical: "top",
    fontSize: 16,
    lineHeight: 22,
    color: homeOnGlow.ink,
    ...withoutOutline,
  },
});
