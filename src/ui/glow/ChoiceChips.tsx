import { ScrollView, StyleSheet, View } from "react-native";
import { GlowButton } from "./GlowButton";

interface ChipChoice<Id> {
  id: Id;
  label: string;
  /** How many there are of it. */
  count?: number;
  emoji?: string;
  /** The path of a `LineIcon`. */
  icon?: string;
}

interface ChoiceChipsProps<Id> {
  choices: readonly ChipChoice<Id>[];
  chosen: Id;
  onChoose: (id: Id) => void;
  /** Keeps every chip in sight, where the others scroll sideways. */
  wraps?: boolean;
  pressScale?: number;
}

/** Chips of which one is chosen. */
export function ChoiceChips<Id extends string>({
  choices,
  chosen,
  onChoose,
  wraps,
  pressScale,
}: ChoiceChipsProps<Id>) {
  const chips = choices.map(({ id, label, count, emoji, icon }) => (
    <GlowButton
      key={id}
      label={[emoji, label, count].filter((part) => part !== undefined).join(" ")}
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
