/*
 * Shows the suggested opener with its tag and helper text, a button to copy it, and a drawer on
 * the other one's mood. The words come from the pack; copying is left to the caller through
 * onCopy. The card keeps one thing itself: whether the drawer is open.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { homeLook } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { CardHead } from "./CardHead";
import type { OpenerPack } from "./opener-pack";
import { quoted } from "./quoted";

interface OpenerCardProps {
  pack: OpenerPack;
  /**
   * Gets pack.primary as it stands, without the curly quotes that the card may draw around it.
   */
  onCopy: (line: string) => void;
}

/** The line to begin with, why it fits, and how the other one feels. */
export function OpenerCard({ pack, onCopy }: OpenerCardProps) {
  // Lives as long as the card is mounted, so another pack changes the words in an open drawer but
  // doesn't close it.
  const [showsFeelings, setShowsFeelings] = useState(false);
  return (
    <View style={glowLook.card}>
      <CardHead title="SUGGESTED OPENER" tag={pack.tag} />
      <Text style={styles.line}>{quoted(pack.primary)}</Text>
      <Text style={glowText.lede}>{pack.helper}</Text>
      <View style={glowLook.wrap}>
        <GlowButton
          label="Copy line"
          icon={icons.copy}
          pressScale={0.95}
          onPress={() => onCopy(pack.primary)}
        />
        <GlowButton
          label="How they feel"
          aria-expanded={showsFeelings}
          icon={<LineIcon path={icons.heart} size={16} color={homeLook.coral} />}
          pressScale={0.95}
          onPress={() => setShowsFeelings(!showsFeelings)}
        />
      </View>
      {showsFeelings && (
        <View style={styles.drawer}>
          <View style={styles.estimate}>
            <Text style={glowText.caption}>sentiment estimate</Text>
            <Text style={glowText.label}>{pack.feelLabel}</Text>
          </View>
          <Text style={glowText.lede}>{pack.feelBody}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * Own keys come after the spread ones, so they win: the estimate keeps a rowGap of 0 whatever the
 * shared look sets.
 */
const styles = StyleSheet.create({
  line: { ...italicFace(), color: homeOnGlow.ink, fontSize: 26, lineHeight: 34 },
  drawer: { gap: 6, paddingTop: 14, borderTopWidth: 1, borderColor: homeOnGlow.line },
  estimate: { ...glowLook.wrap, columnGap: 8, rowGap: 0 },
});
