import type { ComponentPropsWithRef } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { EXAMPLE, Text, TextInput, withoutOutline } from "../text";
import { homeOnGlow } from "./glow";

interface LineFieldProps extends Omit<ComponentPropsWithRef<typeof TextInput>, "style"> {
  value: string;
  /** Of the text and of the hint. */
  style?: StyleProp<TextStyle>;
}

/** A field of one line. Where that is too short for its hint, the hint goes on in the next. */
export function LineField({ style, placeholder, ...props }: LineFieldProps) {
  return (
    <View style={styles.frame}>
      {/* A field would cut it. It keeps its room, or the page would move at the first letter. */}
      <Text
        aria-hidden
        style={[styles.text, style, styles.hint, props.value !== "" && styles.unseen]}
      >
        {placeholder}
      </Text>
      <TextInput
        {...props}
        placeholder={placeholder}
        placeholderTextColor="transparent"
        style={[styles.text, style, styles.field]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    alignSelf: "stretch",
    justifyContent: "center",
    minWidth: 0,
    minHeight: 40,
  },
  text: { paddingHorizontal: 0, fontSize: 16, color: homeOnGlow.ink },
  hint: { paddingVertical: 4, lineHeight: 20, color: EXAMPLE },
  unseen: { opacity: 0 },
  field: {
    ...StyleSheet.absoluteFill,
    textAlignVertical: "center",
    ...withoutOutline,
  },
});
