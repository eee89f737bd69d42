import { type ComponentPropsWithRef, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { GrowingField } from "../GrowingField";
import type { TextInput } from "../text";
import { homeGlowCardPlate, homeOnGlow } from "./glow";
import { LineField } from "./LineField";

type FieldProps = Omit<ComponentPropsWithRef<typeof TextInput>, "style" | "onFocus" | "onBlur">;

export interface ComposerBarProps extends FieldProps {
  value: string;
  /** Of a field with `multiline`, which grows with its text: from there on that scrolls. */
  maxHeight?: number;
  /** Buttons before the field. */
  before?: ReactNode;
  /** Buttons behind it. */
  after?: ReactNode;
}

/** The bar that messages are written in. */
export function ComposerBar({ maxHeight, before, after, ...props }: ComposerBarProps) {
  const [isFocused, setFocused] = useState(false);
  const field = {
    ...props,
    onFocus: () => setFocused(true),
    onBlur: () => setFocused(false),
  };
  return (
    <View
      style={[
        styles.bar,
        !before && styles.beginsWithText,
        !props.multiline && styles.line,
        isFocused && styles.focused,
      ]}
    >
      {before}
      {props.multiline ? (
        <GrowingField {...field} ink={homeOnGlow.ink} maxHeight={maxHeight} />
      ) : (
        <LineField {...field} style={styles.field} />
      )}
      {after}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    // The buttons stay at the foot of a field that grows.
    alignItems: "flex-end",
    gap: 8,
    padding: 6,
    borderWidth: 1,
    borderRadius: 28,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeGlowCardPlate,
  },
  beginsWithText: { paddingLeft: 14 },
  line: { alignItems: "center" },
  focused: { borderColor: homeOnGlow.muted },
  field: { paddingHorizontal: 4 },
});
