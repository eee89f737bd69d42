import { type ComponentProps, useState } from "react";
import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { TextInput } from "../../ui/text";

interface DraftFieldProps extends ComponentProps<typeof TextInput> {
  value: string;
  busy: boolean;
  onSend: () => void;
}

/** A field of one line, whose return key sends. */
export function DraftField({ value, busy, onSend, ...props }: DraftFieldProps) {
  // In a field of one line, the words around a line break would be glued together.
  const [cameInLines] = useState(() => value.includes("\n"));
  return (
    <TextInput
      {...props}
      value={value}
      multiline={cameInLines}
      numberOfLines={1}
      submitBehavior="submit"
      returnKeyType="send"
      maxLength={4000}
      editable={!busy}
      onSubmitEditing={onSend}
      placeholderTextColor={homeOnGlow.muted}
      style={[styles.field, cameInLines && styles.row]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    minWidth: 0,
    height: 40,
    paddingHorizontal: 4,
    paddingVertical: 8,
    color: homeOnGlow.ink,
    fontSize: 15,
    lineHeight: 22,
    textAlignVertical: "center",
    // The edge around the field tells of the focus, in place of the browser's outline.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  // As high as one line, or the next one shows in the space around it.
  row: { height: 22, paddingVertical: 0 },
});
