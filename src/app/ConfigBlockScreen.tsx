import { ScrollView, StyleSheet, View } from "react-native";
import { GlowButton } from "../ui/glow/GlowButton";
import { homeOnGlow } from "../ui/glow/glow";
import { glowLook } from "../ui/glow/glow-look";
import { typeface } from "../ui/look/typefaces";
import { Text } from "../ui/text";
import { useAnnounced } from "../ui/use-announced";
import { useAsking } from "../ui/use-asking";

interface ConfigBlockScreenProps {
  title: string;
  message: string;
  /** Asks whether it has ended. */
  onTryAgain?: () => Promise<void>;
}

/** Stands in place of the app for as long as its configuration lets nobody in. */
export function ConfigBlockScreen({ title, message, onTryAgain }: ConfigBlockScreenProps) {
  const { isAsking, ask } = useAsking();
  const text = message.trim() || "Please try again in a bit.";
  useAnnounced(`${title}. ${text}`);
  return (
    <ScrollView contentContainerStyle={styles.screen}>
      <View accessible role="alert" style={styles.card}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.message}>{text}</Text>
      </View>
      {onTryAgain && (
        <GlowButton
          large
          tone="bright"
          label={isAsking ? "Trying" : "Try again"}
          disabled={isAsking}
          onPress={() => ask(onTryAgain)}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: {
    flexGrow: 1,
    justifyContent: "center",
    gap: 16,
    paddingHorizontal: 28,
    paddingVertical: 16,
  },
  card: { ...glowLook.card, gap: 12 },
  title: { ...typeface("medium"), fontSize: 28, color: homeOnGlow.ink },
  message: { fontSize: 16, lineHeight: 24, color: homeOnGlow.muted },
});
