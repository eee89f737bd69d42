/*
 * Lays out a titled part of a board page, with the children below the title. The title takes one
 * of three forms, depending on which handlers are given: a door that opens something, a text that
 * can be long-pressed to copy, or plain text. A hint can follow the title in the first two forms.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { geometry } from "../look/metrics";
import { typography } from "../look/typography";
import { NewsText } from "../NewsText";
import { Pressable } from "../pressable";
import { ScalePressable } from "../ScalePressable";
import { Text } from "../text";
import { boardMetrics, useBoard } from "./board-theme";

interface TitleProps {
  title: string;
  /** Shown only where the title can be pressed. */
  titleHint?: string;
  onTitlePress?: () => void;
  onTitleLongPress?: () => void;
}

interface BoardSectionProps extends TitleProps {
  children: ReactNode;
  /** False sets the section closer to what stands above it. */
  band?: boolean;
}

/**
 * With a band the title stands 12 of margin + 20 of padding = 32 below what is above; without one,
 * just the 12 of the tight padding.
 */
export function BoardSection({ children, band = true, ...heading }: BoardSectionProps) {
  const board = useBoard();
  return (
    <View style={[{ backgroundColor: board.page }, band && styles.band]}>
      <View style={[styles.body, band ? styles.airy : styles.tight]}>
        <SectionTitle {...heading} />
        {children}
      </View>
    </View>
  );
}

function SectionTitle({ title, titleHint, onTitlePress, onTitleLongPress }: TitleProps) {
  const ink = { color: useBoard().ink };
  const text = (
    <Text selectable={false} style={[styles.title, styles.wraps, ink]}>
      {title}
    </Text>
  );
  // Undefined without a handler, and spreading that adds nothing. The accessibility action gives
  // screen readers the same copy without a timed press; the handler needn't check the action's
  // name, as only one is declared.
  const copy = onTitleLongPress && {
    accessibilityHint: "Long press to copy",
    accessibilityActions: [{ name: "longpress", label: "Copy" }],
    onAccessibilityAction: onTitleLongPress,
    delayLongPress: 500,
    onLongPress: onTitleLongPress,
  };

  // Checked first, because a door can copy as well: it spreads copy next to its own onPress.
  if (onTitlePress) {
    return (
      <ScalePressable
        role="button"
        aria-label={`Open ${title}`}
        onPress={onTitlePress}
        {...copy}
        style={styles.door}
      >
        <View style={styles.doorTitle}>
          {text}
          <Text style={[styles.title, ink]}>›</Text>
        </View>
        <TitleHint text={titleHint} />
      </ScalePressable>
    );
  }
  // Plain text drops titleHint, which is why a hint needs at least one handler.
  if (!copy) return text;
  return (
    <Pressable aria-label={title} {...copy}>
      {text}
      <TitleHint text={titleHint} />
    </Pressable>
  );
}

/**
 * Without a text it still renders an empty NewsText, so the status element is in place before a
 * hint such as "Copied" arrives.
 */
function TitleHint({ text = "" }: { text?: string }) {
  const { muted } = useBoard();
  return (
    <NewsText role="status" style={[styles.hint, { color: muted }]}>
      {text}
    </NewsText>
  );
}

const styles = StyleSheet.create({
  band: { marginTop: 12 },
  body: { paddingHorizontal: boardMetrics.screenPad, paddingBottom: 24, gap: 20 },
  airy: { paddingTop: 20 },
  tight: { paddingTop: 12 },
  title: typography.titleLarge,
  wraps: { flexShrink: 1 },
  door: { alignSelf: "stretch", minHeight: geometry.ctaHeight, justifyContent: "center" },
  doorTitle: { flexDirection: "row", alignItems: "center", gap: 6 },
  hint: { ...typography.labelSmall, marginTop: 4 },
});
