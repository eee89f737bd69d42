import type { ComponentProps } from "react";
import { StyleSheet, type TextStyle, View } from "react-native";
import { typography } from "./look/typography";
import { Text, TextInput, withoutOutline } from "./text";

interface GrowingFieldProps extends Omit<ComponentProps<typeof TextInput>, "style"> {
  value: string;
  ink: string;
  /** For a text that is read more than typed. */
  textSize?: Pick<TextStyle, "fontSize" | "lineHeight">;
  /** From there on the text scrolls; the hint shows whole, however large its letters. */
  maxHeight?: number;
}

/** A field for several lines, as high as its text until that must scroll. */
export function GrowingField({
  value,
  ink,
  textSize,
  maxHeight = 112,
  ...props
}: GrowingFieldProps) {
  return (
    <View style={[styles.frame, value !== "" && { maxHeight }]}>
      {/* The text sets the height; a browser's field can't. Its last line counts while it is empty. */}
      <Text aria-hidden style={[styles.text, textSize, styles.unseen]}>
        {`${value || (props.placeholder ?? "")}\u200B`}
      </Text>
      <TextInput
        {...props}
        value={value}
        multiline
        style={[styles.text, textSize, styles.field, { color: ink }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, minWidth: 0, minHeight: 44, overflow: "hidden" },
  text: { ...typography.bodyLarge, paddingHorizontal: 4, paddingVertical: 11 },
  unseen: { opacity: 0 },
  field: {
    ...StyleSheet.absoluteFill,
    textAlignVertical: "top",
    ...withoutOutline,
  },
});
