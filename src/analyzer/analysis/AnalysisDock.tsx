import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { GlowButton } from "../../ui/glow/GlowButton";

interface AnalysisDockProps {
  selected: number;
  isDirty: boolean;
  onShare: () => void;
  onUndo: () => void;
  onSave: () => void;
}

/** What can be done with the lines that are picked, and with those that were changed. */
export function AnalysisDock({ selected, isDirty, onShare, onUndo, onSave }: AnalysisDockProps) {
  const { bottom } = useSafeAreaInsets();
  const isTyping = useStore(keyboardHeight) > 0;
  if (selected === 0 && !isDirty) return null;
  return (
    <View style={[styles.dock, { paddingBottom: isTyping ? 8 : Math.max(bottom, 16) }]}>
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
    </View>
  );
}

const styles = StyleSheet.create({
  dock: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "flex-end",
    gap: 8,
    paddingTop: 8,
    paddingHorizontal: 20,
  },
});
