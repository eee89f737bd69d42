import { StyleSheet, View } from "react-native";
import { Dot } from "../../ui/Dot";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { SETUP_WORDS } from "./setup-words";

interface HomeSetupCardProps {
  kind: keyof typeof SETUP_WORDS;
  /** Stands below another one. */
  divided: boolean;
  onEnable: () => void;
}

/** Something that the keyboard still needs, with the way to give it. */
export function HomeSetupCard({ kind, divided, onEnable }: HomeSetupCardProps) {
  const { title, state, button, spoken = button } = SETUP_WORDS[kind];
  return (
    <View style={[styles.row, divided && styles.divided]}>
      <Text style={glowText.rowTitle}>{title}</Text>
      <View style={glowLook.row}>
        <Dot size={8} />
        <Text style={styles.state}>{state}</Text>
      </View>
      <GlowButton tone="bright" label={button} aria-label={spoken} onPress={onEnable} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 10 },
  divided: { paddingTop: 16, borderTopWidth: 1, borderColor: homeOnGlow.line },
  state: { ...glowText.lede, flexShrink: 1, fontSize: 14, lineHeight: 18 },
});
