import { type ReactNode, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { GlowButton } from "../../../ui/glow/GlowButton";

interface RadioChipsProps {
  /** What is chosen, for screen readers. */
  label: string;
  choices: readonly { id: string; label: string }[];
  /** One that isn't among the choices leaves them all open. */
  chosen: string;
  onChoose: (id: string) => void;
  /** In one row that scrolls, for as many choices as there may be; else all of them stay in sight. */
  scrolls?: boolean;
}

/** One choice of a form. */
export function RadioChips({ label, choices, chosen, onChoose, scrolls }: RadioChipsProps) {
  const row = useRef<ScrollView>(null);
  const chips = choices.map((choice) => (
    <GlowButton
      key={choice.id}
      role="radio"
      label={choice.label}
      aria-checked={choice.id === chosen}
      tone={choice.id === chosen ? "bright" : "quiet"}
      onPress={() => onChoose(choice.id)}
      // What is chosen from the start may stand far behind the others.
      onLayout={({ nativeEvent: { layout } }) => {
        if (choice.id === chosen) row.current?.scrollTo({ x: layout.x - EDGE, animated: false });
      }}
    />
  ));
  const group = (children: ReactNode, style: object) => (
    <View role="radiogroup" aria-label={label} style={[styles.chips, style]}>
      {children}
    </View>
  );
  if (!scrolls) return group(chips, styles.wrapping);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroll}
    >
      {group(chips, styles.scrolled)}
    </ScrollView>
  );
}

/** The padding of the card that it stands in. */
const EDGE = 18;

const styles = StyleSheet.create({
  chips: { flexDirection: "row", gap: 8 },
  wrapping: { flexWrap: "wrap" },
  // From edge to edge of the card, with room for the shadows.
  scroll: { flexGrow: 0, marginHorizontal: -EDGE, marginVertical: -8 },
  scrolled: { paddingHorizontal: EDGE, paddingVertical: 8 },
});
