import { StyleSheet, View } from "react-native";
import { Dot } from "../Dot";
import { Text } from "../text";
import { useAnnounced } from "../use-announced";
import { homeOnGlow } from "./glow";
import { glowLook, glowText } from "./glow-look";

/** A line behind a small red lamp: something is wrong, or isn't there yet. */
export function LampLine({ text, role }: { text: string; role?: "alert" | "status" }) {
  useAnnounced(role && text);
  return (
    <View accessible role={role} aria-label={text} style={styles.line}>
      <Dot size={8} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { ...glowLook.row, ...glowLook.plate, gap: 10 },
  text: { ...glowText.line, flexShrink: 1, color: homeOnGlow.ink },
});
