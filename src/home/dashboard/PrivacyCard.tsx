/*
 * A fixed card of words about the page, with a pulsing pill above and a shield at the side; it
 * takes no props and checks nothing.
 */
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { PulseDot } from "../../ui/PulseDot";
import { Text } from "../../ui/text";
import { DashboardPill } from "./DashboardPill";

export const PrivacyCard = () => (
  <View style={styles.card}>
    <View style={styles.words}>
      <DashboardPill icon={<PulseDot color={homeOnGlow.ink} />} text="ONLY YOU" />
      <Text style={glowText.title}>Nobody else sees this page</Text>
      <Text style={glowText.lede}>What you choose here is yours to change at any time.</Text>
    </View>
    <LineIcon path={icons.shield} size={32} color={homeOnGlow.muted} />
  </View>
);

/**
 * The column of words takes the room the shield leaves, and minWidth 0 lets it shrink so that long
 * text wraps. Without flex-start the pill would stretch across the column.
 */
const styles = StyleSheet.create({
  card: { ...glowLook.card, flexDirection: "row" },
  words: { flex: 1, alignItems: "flex-start", minWidth: 0, gap: 8 },
});
