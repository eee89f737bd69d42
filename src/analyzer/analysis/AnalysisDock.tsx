/*
 * Turns two facts from the page, how many parts are picked and whether edits are unsaved, into a
 * row of buttons, or into nothing when neither holds. It keeps no state: a press goes straight to
 * a callback, and the next props decide which buttons remain.
 */
import { StyleSheet } from "react-native";
import { Dock } from "../../ui/glow/Dock";
import { GlowButton } from "../../ui/glow/GlowButton";

interface AnalysisDockProps {
  /**
   * Counts the score card too when that is picked, so it can be above zero with no line picked.
   */
  selected: number;
  isDirty: boolean;
  onShare: () => void;
  onUndo: () => void;
  onSave: () => void;
}

/** What can be done with the lines that are picked, and with those that were changed. */
export function AnalysisDock({ selected, isDirty, onShare, onUndo, onSave }: AnalysisDockProps) {
  if (selected === 0 && !isDirty) return null;
  return (
    <Dock space={16} keyboardSpace={8} style={styles.dock}>
      {selected > 0 && (
        <GlowButton
          label="Share selected"
          aria-label={`Share ${selected} selected`}
          tone={isDirty ? "quiet" : "bright"}
          pressScale={0.96}
          onPress={onShare}
        />
      )}
      {isDirty && (
        <>
          <GlowButton label="Undo" aria-label="Undo changes" pressScale={0.96} onPress={onUndo} />
          <GlowButton
            label="Save"
            aria-label="Save changes"
            tone="bright"
            pressScale={0.96}
            onPress={onSave}
          />
        </>
      )}
    </Dock>
  );
}

const styles = StyleSheet.create({
  dock: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "flex-end",
    paddingHorizontal: 20,
  },
});
