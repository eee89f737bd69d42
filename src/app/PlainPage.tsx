import { StyleSheet, View } from "react-native";
import { BoardButton } from "../ui/board/BoardButton";
import { homeGlowCardFace, homeOnGlow } from "../ui/glow/glow";
import { geometry, spacing } from "../ui/metrics";
import { Text } from "../ui/text";
import { typography } from "../ui/typography";

interface PlainPageProps {
  title: string;
  text: string;
  /** Says where the way on leads, where there is one. */
  label: string;
  onPress: (() => void) | null;
}

/** Stands where a screen can't, and says why. */
export function PlainPage({ title, text, label, onPress }: PlainPageProps) {
  return (
    <View style={styles.page}>
      <View style={styles.card}>
        <Text role="heading" style={[typography.headlineMedium, styles.title]}>
          {title}
        </Text>
        <Text style={[typography.bodyLarge, styles.text]}>{text}</Text>
        {onPress && <BoardButton label={label} onPress={onPress} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: "center", padding: spacing.screen },
  card: {
    ...homeGlowCardFace,
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: geometry.cardRadius,
  },
  title: { color: homeOnGlow.ink },
  text: { color: homeOnGlow.muted },
});
