import { StyleSheet, View } from "react-native";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { DsSuggestion } from "../../ui/ds/DsSuggestion";
import { glowLook } from "../../ui/glow/glow-look";
import { useDsTheme } from "../../ui/look/theme";
import { typography } from "../../ui/look/typography";
import { Text } from "../../ui/text";
import { sentence } from "../../words/sentence";
import { takeSuggestion, workOnDraft } from "./run-action";
import { IDLE_PITCHES, type SuggestActionId } from "./suggest-actions";
import type { SheetPhase, SuggestSheet } from "./suggest-sheet";

interface SheetBodyProps {
  sheet: SuggestSheet;
  phase: SheetPhase;
  selected: SuggestActionId;
}

export function SheetBody({ sheet, phase, selected }: SheetBodyProps) {
  switch (phase.name) {
    case "idle":
      return <Lines {...IDLE_PITCHES[selected]} />;
    case "thinking":
      return <DsLoadingWheel label="Thinking" />;
    case "listening":
      return <Lines title="Listening" lede={phase.heard || "Speak now."} />;
    case "picking":
      return (
        <View style={glowLook.wrap}>
          {phase.variants.map((variant) => (
            <DsSuggestion
              key={variant}
              label={sentence(variant)}
              onPress={() => void workOnDraft(sheet, phase.action, variant)}
            />
          ))}
        </View>
      );
    case "suggestions":
      return (
        <View style={glowLook.wrap}>
          {phase.suggestions.map((suggestion, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two suggestions can read alike.
            <View key={place} style={styles.suggestion}>
              <DsSuggestion
                label={suggestion.text}
                onPress={() => takeSuggestion(sheet, suggestion, phase)}
              />
              {suggestion.kind === "partner" && <Caption text="Partner" />}
            </View>
          ))}
        </View>
      );
  }
}

function Lines({ title, lede }: { title: string; lede: string }) {
  const { scheme } = useDsTheme();
  return (
    <View style={styles.lines}>
      <Text style={[typography.titleSmall, { color: scheme.onBackground }]}>{title}</Text>
      <Text style={[typography.bodyMedium, { color: scheme.onSurfaceVariant }]}>{lede}</Text>
    </View>
  );
}

function Caption({ text }: { text: string }) {
  const { scheme } = useDsTheme();
  return <Text style={[styles.caption, { color: scheme.onSurfaceVariant }]}>{text}</Text>;
}

const styles = StyleSheet.create({
  lines: { gap: 4, paddingVertical: 8 },
  suggestion: { gap: 2, maxWidth: "100%" },
  caption: { ...typography.labelSmall, marginStart: 16 },
});
