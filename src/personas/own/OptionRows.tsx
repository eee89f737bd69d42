/*
 * Draws one pressable row for each option and marks the one whose id equals the chosen one. The
 * choice is held by the caller: a press only reports the id, and the mark moves when the new value
 * comes back as a prop.
 */
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

interface OptionRowsProps {
  options: readonly { id: string; label: string; lede?: string }[];
  chosen: string;
  onChoose: (id: string) => void;
}

/** Answers below each other, of which one is chosen. */
export function OptionRows({ options, chosen, onChoose }: OptionRowsProps) {
  return (
    <View style={styles.panel}>
      {options.map(({ id, label, lede }, place) => {
        // At most one row is marked while ids are unique, and none if chosen matches no option,
        // such as before the first answer.
        const isChosen = id === chosen;
        return (
          <CalmButton
            key={id}
            aria-label={label}
            aria-selected={isChosen}
            onPress={() => onChoose(id)}
            style={[styles.row, place > 0 && styles.divided, isChosen && styles.chosen]}
          >
            <Text style={[styles.label, isChosen && styles.chosenInk]}>{label}</Text>
            {lede && <Text style={[glowText.lede, isChosen && styles.chosenInk]}>{lede}</Text>}
          </CalmButton>
        );
      })}
    </View>
  );
}

/**
 * The panel drops the card's gap and padding so that rows touch, and hides overflow so that the
 * fill of a chosen row ends at the card's edge.
 */
const styles = StyleSheet.create({
  panel: { ...glowLook.card, gap: 0, padding: 0, overflow: "hidden" },
  row: {
    gap: 2,
    minHeight: 64,
    justifyContent: "center",
    paddingHorizontal: 18,
    paddingVertical: 12,
  },
  divided: { borderTopWidth: 1, borderColor: homeOnGlow.line },
  chosen: { backgroundColor: homeOnGlow.ink },
  chosenInk: { color: homeOnGlow.plate },
  label: { ...glowText.label, fontSize: 17, lineHeight: 23 },
});
