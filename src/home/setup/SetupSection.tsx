import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook } from "../../ui/glow/glow-look";
import { LampLine } from "../../ui/glow/LampLine";
import { SectionHead } from "../rails/SectionHead";
import { HomeSetupCard } from "./HomeSetupCard";
import { useSetup } from "./use-setup";

/** What the keyboard still needs. It goes with the last of it, or for good when it is skipped. */
export function SetupSection() {
  const { missing, enable, skip } = useSetup();
  if (missing.length === 0) return null;
  return (
    <View style={styles.section}>
      <SectionHead title="Setup" mark={setupMark} />
      <View style={glowLook.card}>
        <LampLine text={`${missing.length} still off`} />
        {missing.map((grant, place) => (
          <HomeSetupCard
            key={grant}
            kind={grant}
            divided={place > 0}
            onEnable={() => void enable(grant)}
          />
        ))}
      </View>
      <GlowButton
        large
        tone="bright"
        label="Skip"
        aria-label="Skip permission setup"
        onPress={skip}
      />
    </View>
  );
}

const setupMark = `<svg viewBox="0 0 24 24" fill="none">
  <rect x="2.5" y="6.5" width="19" height="11" rx="5.5" stroke="#F7F2EA" stroke-width="1.8"/>
  <circle cx="16" cy="12" r="3.2" fill="#FF4D6D"/>
</svg>`;

const styles = StyleSheet.create({ section: { gap: 16 } });
