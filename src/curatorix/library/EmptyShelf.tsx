/*
 * Shows what a shelf without finds has to say: a loading wheel, nothing after a failure, or a note
 * with a button that opens a form for the first save. The form keeps its text and its sending in
 * `useNewSave`, while `EmptyShelf` only knows whether the form is open.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Session } from "../../services/http/session";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { LampLine } from "../../ui/glow/LampLine";
import { useNewSave } from "./use-new-save";

interface EmptyShelfProps {
  session: Session;
  shelf: string;
  /** Something may be on its way here. */
  isLoading: boolean;
  /** Nobody knows whether it is empty still. */
  hasFailed: boolean;
}

/** A shelf without finds, and the way to its first one. What is typed there stays, however the shelf loads. */
export function EmptyShelf({ session, shelf, isLoading, hasFailed }: EmptyShelfProps) {
  // An open form outranks both flags below. If a reload swapped it for the wheel, the field would
  // unmount while the user types.
  const [isAdding, setAdding] = useState(false);
  // Checked before loading, so a shelf that has failed and loads again shows nothing here, not the
  // wheel.
  if (hasFailed && !isAdding) return null;
  if (isLoading && !isAdding) return <DsLoadingWheel onGlow label="Loading shelf" />;
  return (
    <EmptyNote
      title="Nothing in this shelf"
      text="Paste a link or a note to keep it on this shelf."
    >
      {isAdding ? (
        <AddForm session={session} shelf={shelf} onClose={() => setAdding(false)} />
      ) : (
        <GlowButton
          label="Add a save"
          aria-label="Add a save to this shelf"
          onPress={() => setAdding(true)}
        />
      )}
    </EmptyNote>
  );
}

interface AddFormProps {
  session: Session;
  shelf: string;
  onClose: () => void;
}

function AddForm({ session, shelf, onClose }: AddFormProps) {
  const save = useNewSave(session, shelf);
  // The form hands over `onClose` with the send and doesn't close by itself, so it can stay open
  // to show an error.
  const send = () => save.send(onClose);
  // The field is multiline so that a long note wraps, but with `submitBehavior` the return key
  // sends it and adds no new line.
  return (
    <View style={styles.form}>
      <GlowField
        autoFocus
        aria-label="Paste a link or a note"
        placeholder="Paste a link or a note"
        autoCapitalize="none"
        autoCorrect={false}
        multiline
        submitBehavior="submit"
        returnKeyType="done"
        editable={!save.isSaving}
        value={save.text}
        onChangeText={save.type}
        onSubmitEditing={send}
      />
      {save.error !== "" && <LampLine role="alert" text={save.error} />}
      <GlowButton
        tone="bright"
        label={save.isSaving ? "Saving" : "Save to shelf"}
        aria-label="Save to this shelf"
        aria-busy={save.isSaving}
        disabled={save.isSaving || !save.text.trim()}
        onPress={send}
      />
      <GlowButton
        label="Close"
        disabled={save.isSaving}
        onPress={() => {
          // Closing by hand throws away what was typed, before the form goes.
          save.type("");
          onClose();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { alignSelf: "stretch", gap: 10 } });
