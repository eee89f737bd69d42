/*
 * Draws a card of fixed width for one writer operation, wholly from the `chrome` it is given,
 * badge colours included. A press hands just the `face` to `onOpen`, so the caller decides where
 * it leads.
 */
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeGlowCardFace, homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { WriterIcon } from "../../ui/WriterIcon";
import type { WriterFace } from "../writer-face";
import type { OperationChrome } from "./operation-chrome";

/** The writer icons that stand for the marks. */
const MARK_ICONS = { grammar: "grammar", refresh: "rewrite", spark: "humanize" };

interface OperationCardProps {
  chrome: OperationChrome;
  onOpen: (face: WriterFace) => void;
}

/** A writer operation that is worth a card of its own. */
export function OperationCard({ chrome, onOpen }: OperationCardProps) {
  // A `mark` of "emoji" shows the `emoji` text; another mark is looked up in MARK_ICONS, so
  // `refresh` draws the `rewrite` icon and a new mark needs an entry there. The spoken name falls
  // back to `subtitle` only when `label` is null or undefined.
  const { face, label, subtitle, badge, badgeBg, badgeFg, mark, emoji } = chrome;
  return (
    <CalmButton
      aria-label={`Open ${label ?? subtitle}`}
      onPress={() => onOpen(face)}
      style={styles.card}
    >
      <View style={styles.top}>
        {mark === "emoji" ? (
          <Text style={styles.emoji}>{emoji}</Text>
        ) : (
          <WriterIcon name={MARK_ICONS[mark]} size={22} color={homeOnGlow.ink} />
        )}
        <Text
          numberOfLines={1}
          style={[styles.badge, { color: badgeFg, backgroundColor: badgeBg }]}
        >
          {badge}
        </Text>
      </View>
      <Text style={glowText.label}>{label}</Text>
      <Text style={glowText.caption}>{subtitle}</Text>
    </CalmButton>
  );
}

/**
 * The row's `minHeight` of 32 keeps cards level, whether they hold an icon of 22 or an emoji with
 * a line of 24. The badge is a Text, and `overflow` set to hidden lets its round corners clip the
 * background on iOS.
 */
const styles = StyleSheet.create({
  card: { ...homeGlowCardFace, gap: 4, width: 160, padding: 14, borderRadius: 20 },
  top: { ...glowLook.row, justifyContent: "space-between", minHeight: 32 },
  emoji: { color: homeOnGlow.ink, fontSize: 20, lineHeight: 24 },
  badge: {
    ...glowText.caption,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 999,
    overflow: "hidden",
  },
});
