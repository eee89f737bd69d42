import { StyleSheet, View } from "react-native";
import { glowHalo, homeOnGlow } from "../../ui/glow/glow";
import { Text } from "../../ui/text";
import { typeface } from "../../ui/typefaces";

interface ConfigBlockScreenProps {
  title: string;
  message: string;
}

/** Stands in place of the app for as long as its configuration lets nobody in. */
export function ConfigBlockScreen({ title, message }: ConfigBlockScreenProps) {
  return (
    <View accessible role="alert" style={styles.screen}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.message}>{message.trim() || "Please try again in a bit."}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "center", gap: 12, paddingHorizontal: 28 },
  title: { ...typeface("medium"), fontSize: 28, color: homeOnGlow.ink, ...glowHalo },
  message: { fontSize: 16, lineHeight: 24, color: homeOnGlow.muted, ...glowHalo },
});
