/*
 * Shows how many suggestions the user has left, with a button to the store. It holds no state: the
 * count comes in as a prop, and a press goes straight out through the callback. The pill and the
 * closing sentence are fixed text, whatever the count.
 */
import { StyleSheet, View } from "react-native";
import { CurrencyMark } from "../../ui/CurrencyMark";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { Text } from "../../ui/text";
import { DashboardPill } from "./DashboardPill";

/** What everybody begins with stands here until the server has told. */
const FIRST_CREDITS = 42;

interface CreditsCardProps {
  /**
   * Null means not known yet and shows FIRST_CREDITS, so null reads as 42. A real 0 stays 0,
   * because ?? replaces null and undefined but no other value.
   */
  credits: number | null;
  onOpenStore: () => void;
}

export const CreditsCard = ({ credits, onOpenStore }: CreditsCardProps) => (
  <View style={glowLook.card}>
    <View style={styles.spread}>
      <Text style={[glowText.caption, glowText.capitals]}>CREDITS REMAINING</Text>
      <GlowButton
        label="top up"
        aria-label="Top up credits"
        iconAfter={icons.chevron}
        pressScale={0.95}
        onPress={onOpenStore}
      />
    </View>
    <View style={styles.spread}>
      <View style={glowLook.wrap}>
        <CurrencyMark id="credit" size={28} />
        <Text style={styles.count}>{credits ?? FIRST_CREDITS}</Text>
        <Text style={glowText.lede}>suggestions left</Text>
      </View>
      <DashboardPill text="Refreshes 1st" />
    </View>
    <Text style={glowText.lede}>
      Suggestions power instant rewrites, zine summaries & voice whisper rooms.
    </Text>
  </View>
);

/**
 * The own sizes come after the spread, so that they win over those of the headline.
 */
const styles = StyleSheet.create({
  spread: { ...glowLook.wrap, justifyContent: "space-between" },
  count: { ...glowText.headline, fontSize: 34, lineHeight: 40 },
});
