/*
 * Draws the header of the landing screen, with a tag that says where the share stands. The tag's
 * words, its border and its dot all follow from two props, analyzing and shelf, so the header
 * keeps no state of its own.
 */
import { StyleSheet, View } from "react-native";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { glowHalo, homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { homeLook } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { PulseDot } from "../../ui/PulseDot";
import { Text } from "../../ui/text";
import { landingLook } from "./landing-look";

interface LandingHeaderProps {
  analyzing: boolean;
  /** "" leaves the choice to the app. */
  shelf: string;
  onBack: () => void;
}

export function LandingHeader({ analyzing, shelf, onBack }: LandingHeaderProps) {
  // Analyzing goes first: with "Places" picked the tag still says ANALYZING, and SHELF PICKED
  // comes after it ends.
  const state = analyzing ? "ANALYZING" : shelf ? "SHELF PICKED" : "LET KIRU DECIDE";
  // The tag is a single element for screen readers. Its dot is inactive only when a shelf is
  // picked and nothing is being analyzed.
  return (
    <GlowHeader
      title="Saved"
      kicker={
        <Text numberOfLines={1} style={styles.kicker}>
          KIRU • Vault
        </Text>
      }
      subtitle={
        <Text numberOfLines={2} style={styles.subtitle}>
          share • TO SHELF & VAULT
        </Text>
      }
      backLabel="Go back"
      backPressScale={0.9}
      onBack={onBack}
    >
      <View accessible aria-label={state} style={[landingLook.tag, analyzing && styles.busy]}>
        <PulseDot color={homeLook.coral} active={analyzing || !shelf} />
        <Text style={styles.stateText}>{state}</Text>
      </View>
    </GlowHeader>
  );
}

const styles = StyleSheet.create({
  kicker: { ...glowText.caption, ...glowText.capitals, ...glowHalo, color: homeOnGlow.ink },
  subtitle: { ...glowText.caption, ...italicFace(), fontSize: 11 },
  stateText: {
    ...glowText.caption,
    flexShrink: 1,
    fontSize: 10,
    lineHeight: 13,
    color: homeOnGlow.ink,
  },
  busy: { borderColor: homeOnGlow.ink },
});
