/*
 * Offers to rename or delete a person, and swaps its buttons as either goes on. A draft name
 * brings up the field and turns the edit button into one that saves; asking to delete replaces the
 * row with a question, and only its second button confirms. The two are independent, so the field
 * can stand above the question. All state lives in the contact's naming and removal, and this only
 * draws it and passes on presses.
 */
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowField } from "../../ui/glow/GlowField";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { NewsText } from "../../ui/NewsText";
import { useBeginning } from "../../ui/use-beginning";
import type { Contact } from "./use-contact";

/** Gives the person another name, or forgets them. */
export function PersonActions({ contact: { naming, removal, isLoading } }: { contact: Contact }) {
  // Only null means that no renaming is under way. An empty draft still counts, so clearing the
  // field doesn't close it.
  const isNaming = naming.draft !== null;
  // Called here and not in the branches below, as a hook has to run in the same order on every
  // render. Both rows use the one result.
  const half = useBeginning(100);
  return (
    <View style={styles.actions}>
      {isNaming && (
        <GlowField
          autoFocus
          aria-label="Personality name"
          placeholder="Their name"
          returnKeyType="done"
          focusColor={homeOnGlow.ink}
          value={naming.draft ?? ""}
          onChangeText={naming.type}
          onSubmitEditing={naming.save}
        />
      )}
      {removal.isAsked ? (
        <>
          <NewsText role="status" style={[glowText.line, glowLook.plate]}>
            Delete this personality? Your account stays.
          </NewsText>
          <View style={styles.row}>
            <GlowButton
              label="Keep"
              aria-label="Keep this personality"
              static={removal.isRunning}
              onPress={removal.keep}
              style={half}
            />
            <GlowButton
              label={removal.isRunning ? "Deleting" : "Delete"}
              aria-label="Delete personality"
              aria-busy={removal.isRunning}
              disabled={removal.isRunning}
              onPress={removal.confirm}
              style={half}
            />
          </View>
        </>
      ) : (
        <View style={styles.row}>
          <GlowButton
            label={naming.isSaving ? "Saving" : isNaming ? "Save name" : "Edit persona"}
            aria-label={isNaming ? "Save personality name" : "Edit persona"}
            icon={isNaming ? undefined : icons.pencil}
            disabled={naming.isSaving || isLoading}
            onPress={isNaming ? naming.save : naming.start}
            style={half}
          />
          <GlowButton
            label="Delete"
            aria-label="Delete personality"
            icon={icons.trash}
            disabled={removal.isRunning || isLoading}
            onPress={removal.ask}
            style={half}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The gap of 12 has to follow the spread to win over one in the shared look.
 */
const styles = StyleSheet.create({
  actions: { gap: 12 },
  row: { ...glowLook.wrap, gap: 12 },
});
