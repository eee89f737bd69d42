import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import type { StorePlan } from "./store-plans";

/** What a plan costs and brings. */
export const PlanCard = ({ plan, onBuy }: { plan: StorePlan; onBuy: () => void }) => (
  <View style={[glowLook.card, plan.featured && styles.featured]}>
    <View style={glowLook.wrap}>
      <Text role="heading" style={glowText.title}>
        {plan.title}
      </Text>
      <Text style={styles.cadence}>{plan.cadence}</Text>
      <Text style={[styles.corner, plan.featured && styles.featuredCorner]}>{plan.corner}</Text>
    </View>
    <View style={styles.cost}>
      <Text style={styles.price}>{plan.price}</Text>
      <Text style={glowText.lede}>{plan.priceUnit}</Text>
    </View>
    <Text style={glowText.lede}>{plan.blurb}</Text>
    <View style={styles.perks}>
      {plan.perks.map((perk) => (
        <View key={perk} style={styles.perk}>
          <Text aria-hidden style={glowText.line}>
            ✓
          </Text>
          <Text style={[glowText.line, styles.words]}>{perk}</Text>
        </View>
      ))}
    </View>
    <GlowButton
      large
      tone={plan.featured ? "bright" : "quiet"}
      label={plan.featured ? `${plan.cta} ✦` : plan.cta}
      aria-label={plan.cta}
      onPress={onBuy}
      style={!plan.featured && styles.outlined}
    />
  </View>
);

const pill = {
  ...glowText.caption,
  paddingHorizontal: 10,
  paddingVertical: 4,
  borderRadius: 12,
  color: homeOnGlow.ink,
  backgroundColor: homeOnGlow.chip,
};

const styles = StyleSheet.create({
  featured: {
    borderWidth: 2,
    borderTopColor: homeOnGlow.ink,
    borderRightColor: homeOnGlow.ink,
    borderBottomColor: homeOnGlow.ink,
    borderLeftColor: homeOnGlow.ink,
  },
  cadence: pill,
  corner: { ...pill, ...glowText.capitals, marginStart: "auto", color: homeOnGlow.muted },
  featuredCorner: { color: homeOnGlow.plate, backgroundColor: homeOnGlow.ink },
  cost: { ...glowLook.wrap, alignItems: "baseline" },
  price: { ...glowText.headline, fontSize: 36, lineHeight: 42 },
  perks: { gap: 8, paddingTop: 14, borderTopWidth: 1, borderColor: homeOnGlow.line },
  perk: { flexDirection: "row", gap: 10 },
  words: { flex: 1 },
  outlined: { borderColor: homeOnGlow.ink },
});
