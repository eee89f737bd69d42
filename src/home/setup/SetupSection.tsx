import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook } from "../../ui/glow/glow-look";
import { LampLine } from "../../ui/glow/LampLine";
import { setupMark } from "../rails/marks";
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

const styles = StyleSheet.create({ section: { gap: 16 } });
