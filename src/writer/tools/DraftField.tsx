import type { ComponentProps } from "react";
import { GrowingField } from "../../ui/GrowingField";
import { homeOnGlow } from "../../ui/glow/glow";
import type { TextInput } from "../../ui/text";

interface DraftFieldProps extends ComponentProps<typeof TextInput> {
  value: string;
  busy: boolean;
  onSend: () => void;
}

/** A field whose return key sends. Its lines are those of a draft that was pasted, or came from elsewhere. */
export const DraftField = ({ busy, onSend, ...props }: DraftFieldProps) => (
  <GrowingField
    {...props}
    ink={homeOnGlow.ink}
    submitBehavior="submit"
    returnKeyType="send"
    maxLength={4000}
    editable={!busy}
    onSubmitEditing={onSend}
  />
);
