import { StyleSheet, View } from "react-native";
import { BoardButton } from "../ui/board/BoardButton";
import { homeOnGlow } from "../ui/glow";
import { Text } from "../ui/text";
import { typography } from "../ui/typography";

interface NotBuiltYetProps {
  /** What the screen will hold, as its users call it. */
  name: string;
  onBack?: () => void;
}

/** Stands where a screen will be, and says so. */
export function NotBuiltYet({ name, onBack }: NotBuiltYetProps) {
  return (
    <View style={styles.page}>
      <Text role="heading" style={[typography.headlineMedium, styles.title]}>
        KIRU ZOLT
      </Text>
      <Text style={[typography.bodyLarge, styles.text]}>{name} isn't built yet.</Text>
      {onBack && <BoardButton label="Back" onPress={onBack} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: "center", gap: 12, paddingHorizontal: 28 },
  title: { color: homeOnGlow.ink },
  text: { color: homeOnGlow.muted },
});
