import { StyleSheet, View } from "react-native";
import { BrandMark } from "../../ui/BrandMark";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { homeDisplayFace, homeUiFace } from "../../ui/look/home-look";
import { Text } from "../../ui/text";

interface IntroHeaderProps {
  /** Which page of how many, in words. */
  counter: string;
  onSkip: () => void;
}

export function IntroHeader({ counter, onSkip }: IntroHeaderProps) {
  return (
    <View style={styles.header}>
      <View accessible role="group" aria-label="KIRU ZOLT" style={styles.brand}>
        <View aria-hidden>
          <BrandMark size={36} />
        </View>
        <View style={glowLook.tag}>
          <Text style={styles.name}>KIRU ZOLT</Text>
          <Text style={styles.counter}>{counter}</Text>
        </View>
      </View>
      <CalmButton aria-label="Skip" hitSlop={8} onPress={onSkip} style={styles.skip}>
        <Text style={styles.skipText}>Skip</Text>
      </CalmButton>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 16,
  },
  brand: { flexDirection: "row", alignItems: "center", gap: 10 },
  name: { ...homeDisplayFace(), fontSize: 15, lineHeight: 19, color: homeOnGlow.ink },
  counter: { fontSize: 13, lineHeight: 17, color: homeOnGlow.ink },
  skip: { ...glowLook.tag, alignSelf: "center", paddingVertical: 8, borderRadius: 999 },
  skipText: { ...homeUiFace(), fontSize: 16, lineHeight: 20, color: homeOnGlow.ink },
});
