/*
 * Draws a fixed heading, a short rule and a signature, with a Back button above them when there is
 * somewhere to go back to. It holds no state: the caller decides about the button by passing
 * onBack or leaving it out.
 */
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { geometry } from "../../ui/look/metrics";
import { signatureFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";

/** The top of the questions where they are a screen of their own. */
export function FormHeader({ onBack }: { onBack?: () => void }) {
  return (
    <View style={styles.header}>
      {onBack && <GlowButton label="Back" onPress={onBack} style={styles.back} />}
      <Text role="heading" style={glowText.headline}>
        You
      </Text>
      <View style={styles.rule} />
      <Text style={styles.signature}>kiru</Text>
    </View>
  );
}

/**
 * alignSelf keeps Back as wide as its label, where a column would stretch it.
 */
const styles = StyleSheet.create({
  header: { gap: 8, paddingHorizontal: geometry.screenPadding, paddingTop: 12 },
  back: { alignSelf: "flex-start" },
  rule: { width: 32, height: 1, backgroundColor: homeOnGlow.muted },
  signature: { ...signatureFace(), fontSize: 24, lineHeight: 29, color: homeOnGlow.ink },
});
