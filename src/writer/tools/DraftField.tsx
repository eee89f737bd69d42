import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow";
import { TextInput } from "../../ui/text";

interface DraftFieldProps extends ComponentProps<typeof TextInput> {
  busy: boolean;
  onSend: () => void;
}

/**
 * A draft may come with line breaks from elsewhere. A field of one line would glue their words
 * together, so this one has more lines, but its return key sends.
 */
export function DraftField({ busy, onSend, style, ...props }: DraftFieldProps) {
  return (
    <TextInput
      {...props}
      multiline
      submitBehavior="submit"
      returnKeyType="send"
      maxLength={4000}
      editable={!busy}
      onSubmitEditing={onSend}
      placeholderTextColor={homeOnGlow.muted}
      style={[styles.field, style]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 8,
    color: homeOnGlow.ink,
    fontSize: 16,
    lineHeight: 22,
    textAlignVertical: "center",
    // The edge around the field tells of the focus, in place of the browser's outline.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
});
