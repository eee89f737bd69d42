import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { Text, TextInput } from "../../ui/text";
import { typography } from "../../ui/typography";

interface GrowingFieldProps extends Omit<ComponentProps<typeof TextInput>, "style"> {
  value: string;
  ink: string;
}

/** A field for several lines, as high as its text until that must scroll. */
export function GrowingField({ value, ink, ...props }: GrowingFieldProps) {
  return (
    <View style={styles.frame}>
      {/* The text sets the height; a browser's field can't. Its last line counts while it is empty. */}
      <Text aria-hidden style={[styles.text, styles.unseen]}>
        {`${value || (props.placeholder ?? "")}\u200B`}
      </Text>
      <TextInput
        {...props}
        value={value}
        multiline
        style={[styles.text, styles.field, { color: ink }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, minWidth: 0, minHeight: 44, maxHeight: 112, overflow: "hidden" },
  text: { ...typography.bodyLarge, paddingHorizontal: 4, paddingVertical: 11 },
  unseen: { opacity: 0 },
  field: {
    ...StyleSheet.absoluteFill,
    textAlignVertical: "top",
    // The bar around the field tells of the focus.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
});
