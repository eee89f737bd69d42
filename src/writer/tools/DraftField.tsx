import { type ComponentProps, useState } from "react";
import { StyleSheet } from "react-native";
import { GrowingField } from "../../ui/GrowingField";
import { homeOnGlow } from "../../ui/glow/glow";
import { LineField } from "../../ui/glow/LineField";
import type { TextInput } from "../../ui/text";

interface DraftFieldProps extends ComponentProps<typeof TextInput> {
  value: string;
  busy: boolean;
  onSend: () => void;
}

/** A field whose return key sends: of one line, unless the draft came in several. */
export function DraftField({ busy, onSend, ...props }: DraftFieldProps) {
  // In a field of one line, the words around a line break would be glued together.
  const [cameInLines] = useState(() => props.value.includes("\n"));
  const field = {
    ...props,
    submitBehavior: "submit",
    returnKeyType: "send",
    maxLength: 4000,
    editable: !busy,
    onSubmitEditing: onSend,
  } as const;
  return cameInLines ? (
    <GrowingField {...field} ink={homeOnGlow.ink} />
  ) : (
    <LineField {...field} style={styles.field} />
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 4, fontSize: 15 },
});
