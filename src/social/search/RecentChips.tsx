/*
 * Shows a row of example searches that can be picked, removed one by one or cleared together. The
 * chips live in the state of this component alone: picking hands the label to the caller and
 * leaves the list as it is, while removing and clearing touch nothing outside.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { CountedHeading } from "../../ui/glow/CountedHeading";
import { GlowButton } from "../../ui/glow/GlowButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { homeLook } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { CORAL_TINT } from "./coral-tint";

/**
 * The label is the text on the chip, the value handed to `onPick`, the React key and what `remove`
 * looks for. Two chips with the same label would therefore be removed together.
 */
interface RecentChip {
  label: string;
  /** Stands out, and always stays. */
  spark?: boolean;
}

/** Examples of what to search for, never what the user has typed. */
const SEARCH_RECENT_SHOWCASE: RecentChip[] = [
  { label: "Suggest replies", spark: true },
  { label: "rewrite" },
  { label: "grammar" },
  { label: "quiet mode" },
  { label: "saved places" },
];

/** They are all back when they show the next time. */
export function RecentChips({ onPick }: { onPick: (label: string) => void }) {
  // Starts from the constant at each mount. `filter` and `[]` make new arrays, so the constant
  // itself is never changed.
  const [chips, setChips] = useState(SEARCH_RECENT_SHOWCASE);
  const remove = (label: string) => setChips(chips.filter((chip) => chip.label !== label));
  // Each chip is a plain view with two buttons side by side, not one inside the other, so a press
  // on the cross doesn't also pick the label. The heading stays when the last chip is gone, but
  // without its Clear button.
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <CountedHeading title="RECENT" />
        {chips.length > 0 && (
          <GlowButton
            label="Clear"
            aria-label="Clear recent searches"
            pressScale={0.96}
            onPress={() => setChips([])}
          />
        )}
      </View>
      <View style={glowLook.wrap}>
        {chips.map(({ label, spark }) => (
          <View key={label} style={[styles.chip, spark && styles.spark]}>
            <CalmButton
              aria-label={label}
              pressScale={0.95}
              onPress={() => onPick(label)}
              style={styles.pick}
            >
              {spark && <LineIcon path={icons.sparkle} size={14} color={homeLook.coral} />}
              <Text style={styles.label}>{label}</Text>
            </CalmButton>
            {!spark && (
              <CalmButton
                aria-label={`Remove ${label}`}
                hitSlop={8}
                pressScale={0.9}
                onPress={() => remove(label)}
                style={styles.remove}
              >
                <LineIcon path={icons.cross} size={12} color={homeOnGlow.muted} />
              </CalmButton>
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The chip's 42 and its border of 1 above and below make it at least 44 high. The cross is 28
 * wide, and its `hitSlop` of 8 on either side brings the pressable width up to 44. Its negative
 * margin takes back 8 of the 14 that pad the label, leaving 6 between them.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  heading: { ...glowLook.row, justifyContent: "space-between", minHeight: 44 },
  chip: {
    ...glowLook.chip,
    flexDirection: "row",
    alignItems: "center",
    maxWidth: "100%",
    borderWidth: 1,
    borderRadius: 999,
  },
  spark: { backgroundColor: CORAL_TINT },
  pick: { ...glowLook.row, flexShrink: 1, gap: 6, minHeight: 42, paddingHorizontal: 14 },
  label: { ...glowText.label, flexShrink: 1 },
  remove: {
    alignItems: "center",
    justifyContent: "center",
    width: 28,
    height: 42,
    marginStart: -8,
    marginEnd: 6,
  },
});
