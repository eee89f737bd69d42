import { StyleSheet, View } from "react-native";
import { homeLook } from "../home-look";
import { Text } from "../text";
import { homeOnGlow } from "./glow";
import { glowLook, glowText } from "./glow-look";

/** A line behind a small red lamp: something is wrong, or isn't there yet. */
export function LampLine({ text, role }: { text: string; role?: "alert" | "status" }) {
  return (
    <View accessible role={role} aria-label={text} style={styles.line}>
      <View style={styles.lamp} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { ...glowLook.row, ...glowLook.plate, gap: 10 },
  lamp: { width: 8, height: 8, borderRadius: 4, backgroundColor: homeLook.coral },
  text: { ...glowText.line, flexShrink: 1, color: homeOnGlow.ink },
});
