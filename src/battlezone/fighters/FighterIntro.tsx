import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { useBeginning } from "../../ui/use-beginning";
import { isolated } from "../../words/isolated";
import type { Fighter } from "../core/clients/fighters-client";
import { placeLine } from "../core/place-line";
import { FighterFace } from "./FighterFace";

interface FighterIntroProps extends Pick<ComponentProps<typeof FighterFace>, "size"> {
  fighter: Pick<Fighter, "name" | "occupation" | "location" | "description">;
  isYou?: boolean;
  isVerified?: boolean;
  counts: readonly FighterCount[];
}

interface FighterCount {
  /** Missing until it is known. */
  value: number | undefined;
  label: string;
  /** What a screen reader says, where there is no room for all of it. */
  spoken?: string;
}

/** Who a fighter is, and what they have done. */
export function FighterIntro({ fighter, isYou, isVerified, counts, size }: FighterIntroProps) {
  const facts = [placeLine(fighter), isVerified && "Verified"].filter(Boolean).join(" · ");
  const about = fighter.description.trim();
  const column = useBeginning(55);
  return (
    <>
      <View style={[glowLook.card, styles.person]}>
        <FighterFace name={fighter.name} size={size} />
        <Text role="heading" style={[glowText.headline, styles.centred]}>
          {isYou ? `${isolated(fighter.name)} (You)` : fighter.name}
        </Text>
        {facts !== "" && <Text style={[styles.facts, styles.centred]}>{facts}</Text>}
        {about !== "" && <Text style={[glowText.lede, styles.centred]}>{about}</Text>}
      </View>
      <View
        accessible
        aria-label={`${counts.map(({ value, label, spoken = label }) => `${spoken} ${value ?? "unknown"}`).join(". ")}.`}
        style={[glowLook.card, styles.counts]}
      >
        {counts.map(({ value, label }) => (
          <View key={label} style={[styles.count, column]}>
            <Text adjustsFontSizeToFit numberOfLines={1} style={glowText.title}>
              {value ?? "—"}
            </Text>
            <Text style={[glowText.caption, styles.centred]}>{label}</Text>
          </View>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  person: { alignItems: "center", gap: 8 },
  facts: { ...glowText.label, color: homeOnGlow.muted },
  // As wide as the card, or a word without end would leave it in a browser.
  centred: { alignSelf: "stretch", textAlign: "center" },
  counts: { flexDirection: "row", flexWrap: "wrap", columnGap: 4, paddingHorizontal: 8 },
  count: { alignItems: "center" },
});
