/*
 * Runs the deletion through useSave, which gives the button its busy state and the note its text,
 * and tells the page when a failure shows so that it can scroll.
 */
import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { useSave } from "../../services/use-save";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { icons } from "../../ui/icons";

interface DeleteAnalysisProps {
  onDelete: () => Promise<void>;
  /** The reason shows above the button, and pushes that below the edge. */
  onFailed: () => void;
}

/** Throws an analysis away, at the foot of its page. */
export function DeleteAnalysis({ onDelete, onFailed }: DeleteAnalysisProps) {
  const { isSaving, error, save } = useSave("Could not delete that analysis");
  const tellFailed = useEffectEvent(onFailed);
  // An effect runs after the note is in place; earlier, the page would scroll to its old end. Only
  // a change of error sets it off, not a new onFailed.
  useEffect(() => {
    if (error) tellFailed();
  }, [error]);
  return (
    <View style={styles.delete}>
      <ErrorNote error={error} />
      <GlowButton
        label={isSaving ? "Deleting" : "Delete"}
        aria-label="Delete analysis"
        aria-busy={isSaving}
        disabled={isSaving}
        tone="danger"
        icon={icons.trash}
        pressScale={0.96}
        onPress={() => void save(onDelete)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ delete: { alignItems: "center", gap: 12 } });
