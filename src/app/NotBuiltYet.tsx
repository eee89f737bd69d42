import { StyleSheet, View } from "react-native";
import { BoardButton } from "../ui/board/BoardButton";
import { homeGlowCardFace, homeOnGlow } from "../ui/glow/glow";
import { geometry, spacing } from "../ui/metrics";
import { Text } from "../ui/text";
import { typography } from "../ui/typography";

interface NotBuiltYetProps {
  /** What the screen will hold, as its users call it. */
  name: string;
  /** Says where the way on leads, where there is one. */
  label: string;
  onLeave: (() => void) | null;
}

/** Stands where a screen will be, and says so. */
export function NotBuiltYet({ name, label, onLeave }: NotBuiltYetProps) {
  return (
    <View style={styles.page}>
      <View style={styles.card}>
        <Text role="heading" style={[typography.headlineMedium, styles.title]}>
          {name}
        </Text>
        <Text style={[typography.bodyLarge, styles.text]}>
          This part of the app isn't built yet.
        </Text>
        {onLeave && <BoardButton label={label} onPress={onLeave} />}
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
