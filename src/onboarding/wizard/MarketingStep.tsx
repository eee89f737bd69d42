import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { BoardButton } from "../../ui/board/BoardButton";
import { BoardSection } from "../../ui/board/BoardSection";
import { boardMetrics, boardOff, boardOn, useBoard } from "../../ui/board/board-theme";
import { DsTextButton } from "../../ui/ds/DsButton";
import { glowLook } from "../../ui/glow/glow-look";
import { geometry } from "../../ui/look/metrics";
import { typography } from "../../ui/look/typography";
import { Text } from "../../ui/text";
import type { MarketingSlide } from "../wizard-step";

interface MarketingStepProps {
  slides: readonly MarketingSlide[];
  /** In place of every slide's own. */
  title?: string;
  body?: string;
  /** Without it the step is left only by its last slide. */
  onSkip?: () => void;
  onFinished: () => void;
}

/** Says in a few slides what the keyboard does. */
export function MarketingStep({ slides, title, body, onSkip, onFinished }: MarketingStepProps) {
  const board = useBoard();
  const [at, setAt] = useState(0);
  const slide = slides[at];
  const isLast = at === slides.length - 1;

  return (
    <View style={[styles.page, { backgroundColor: board.page }]}>
      <View style={styles.bar}>
        <Text style={[typography.labelMedium, { color: board.muted }]}>
          Step {at + 1} / {slides.length}
        </Text>
        {onSkip && <DsTextButton label="Skip" onPress={onSkip} />}
      </View>
      <ScrollView style={styles.body}>
        <BoardSection title={slide.kicker || "Setup"}>
          <Text role="heading" style={[typography.headlineMedium, { color: board.ink }]}>
            {title || slide.title}
          </Text>
          <Text style={[typography.bodyLarge, { color: board.muted }]}>{body || slide.body}</Text>
          {slide.suggestions && slide.suggestions.length > 0 && (
            <SampleReplies lines={slide.suggestions} />
          )}
        </BoardSection>
        <BoardSection title="Private Adaptive Memory">
          <Text style={[typography.bodyLarge, { color: board.muted }]}>
            zero bot phrases. KIRU ZOLT learns how you talk with each person, keeping one chat at a
            time in focus.
          </Text>
        </BoardSection>
      </ScrollView>
      <View style={styles.footer}>
        {at > 0 && <DsTextButton label="Back" onPress={() => setAt(at - 1)} />}
        <View style={styles.main}>
          <BoardButton
            label={isLast ? "Continue" : "Next"}
            onPress={() => (isLast ? onFinished() : setAt(at + 1))}
          />
        </View>
      </View>
    </View>
  );
}

/** Drawings of the chips that the keyboard offers, the first of them picked. */
function SampleReplies({ lines }: { lines: readonly string[] }) {
  const board = useBoard();
  return (
    <>
      <Text style={[typography.labelMedium, { color: board.muted }]}>Live Smart Tray</Text>
      <View style={glowLook.wrap}>
        {lines.map((line, index) => (
          <View key={line} style={[styles.chip, index === 0 ? boardOn(board) : boardOff(board)]}>
            <Text
              style={[typography.bodyMedium, { color: index === 0 ? board.accent : board.muted }]}
            >
              {line}
            </Text>
          </View>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: geometry.ctaHeight,
    paddingStart: boardMetrics.screenPad,
  },
  body: { flex: 1 },
  chip: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: geometry.chipRadius,
  },
  footer: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: boardMetrics.screenPad,
    paddingVertical: 12,
  },
  main: { flex: 1 },
});
