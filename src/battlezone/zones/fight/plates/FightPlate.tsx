import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CurrencyMark } from "../../../../ui/CurrencyMark";
import { homeGlowCardFace } from "../../../../ui/glow/glow";
import { glowLook, glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import { useAnnounced } from "../../../../ui/use-announced";
import { pulseLabel } from "../../../../words/currency-label";

interface FightPlateProps {
  /** All of it in a sentence, for a screen reader. */
  label: string;
  /** What a screen reader says by itself. */
  news?: string;
  /** The stake of each fighter. */
  stake: number;
  /** Stands beside the rest. */
  tools?: ReactNode;
  children: ReactNode;
}

/** Lies over the stage, and tells of the fight on it. */
export function FightPlate({ label, news, stake, tools, children }: FightPlateProps) {
  useAnnounced(news);
  return (
    <View style={styles.plate}>
      <View accessible role={news ? "status" : "group"} aria-label={label} style={styles.body}>
        {stake > 0 && <Pot pulses={stake * 2} />}
        {children}
      </View>
      {tools}
    </View>
  );
}

const Pot = ({ pulses }: { pulses: number }) => (
  <View accessible aria-label={pulseLabel(pulses)} style={glowLook.row}>
    <CurrencyMark id="pulse" />
    <Text style={styles.pot}>{pulses}</Text>
  </View>
);

const styles = StyleSheet.create({
  plate: {
    ...homeGlowCardFace,
    flexDirection: "row",
    // On narrow phones the tools stand below the rest.
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    alignSelf: "center",
    gap: 12,
    maxWidth: "92%",
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 22,
  },
  body: { maxWidth: "100%", alignItems: "center", gap: 8 },
  pot: { ...glowText.label, fontVariant: ["tabular-nums"] },
});
