import { ScrollView, StyleSheet, View } from "react-native";
import { GlowButton } from "./GlowButton";

interface ChipChoice {
  id: string;
  label: string;
  emoji?: string;
  /** The path of a `LineIcon`. */
  icon?: string;
}

interface ChoiceChipsProps {
  choices: readonly ChipChoice[];
  chosen: string;
  onChoose: (id: string) => void;
  /** Keeps every chip in sight, where the others scroll sideways. */
  wraps?: boolean;
  pressScale?: number;
}

/** Chips of which one is chosen. */
export function ChoiceChips({ choices, chosen, onChoose, wraps, pressScale }: ChoiceChipsProps) {
  const chips = choices.map(({ id, label, emoji, icon }) => (
    <GlowButton
      key={id}
      label={emoji ? `${emoji} ${label}` : label}
      aria-label={label}
      aria-selected={id === chosen}
      tone={id === chosen ? "bright" : "quiet"}
      icon={icon}
      pressScale={pressScale}
      onPress={() => onChoose(id)}
    />
  ));
  if (wraps) return <View style={[styles.chips, styles.wrapping]}>{chips}</View>;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroll}
      contentContainerStyle={[styles.chips, styles.scrolled]}
    >
      {chips}
    </ScrollView>
  );
}

/** The margin of pages on the glow. */
const EDGE = 20;

const styles = StyleSheet.create({
  chips: { flexDirection: "row", gap: 8 },
  wrapping: { flexWrap: "wrap" },
  // From edge to edge of the page, with room for the shadows.
  scroll: { flexGrow: 0, marginHorizontal: -EDGE, marginVertical: -8 },
  scrolled: { paddingHorizontal: EDGE, paddingVertical: 8 },
});
