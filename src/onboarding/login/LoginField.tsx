/*
 * Draws the rounded frame that the login forms type into, and the bare input that goes inside it.
 * The frame keeps one piece of state, whether something within it has focus. Its inputs needn't
 * report that, as their focus and blur events bubble up to the frame.
 */
import { type ComponentPropsWithRef, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { fromLeft } from "../../platform/drawing/from-left";
import { homeOnGlow } from "../../ui/glow/glow";
import { homeSoftShadow } from "../../ui/look/shadows";
import { TextInput, withoutOutline } from "../../ui/text";

/** The pill around one or two inputs; its border tells that somebody types in it. */
export function LoginField({ children }: { children: ReactNode }) {
  const [focused, setFocused] = useState(false);
  return (
    <View
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={[styles.pill, fromLeft(), focused && styles.focused]}
    >
      {children}
    </View>
  );
}

/**
 * The caller's style comes last and so wins, which the narrow country code input in NumberForm
 * relies on.
 */
export function LoginInput({ style, ...props }: ComponentPropsWithRef<typeof TextInput>) {
  return <TextInput {...props} style={[styles.input, style]} />;
}

const styles = StyleSheet.create({
  pill: {
    alignItems: "center",
    gap: 8,
    minHeight: 52,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderColor: homeOnGlow.line,
    borderRadius: 999,
    backgroundColor: homeOnGlow.chip,
    ...homeSoftShadow,
  },
  focused: { borderColor: homeOnGlow.ink },
  input: {
    flex: 1,
    minWidth: 0,
    height: 50,
    padding: 0,
    fontSize: 16,
    color: homeOnGlow.ink,
    ...withoutOutline,
  },
});
