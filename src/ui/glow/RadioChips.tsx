import { useRef } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { onceDrawn } from "../../platform/scrolling/once-drawn";
import { SideScroll } from "../SideScroll";
import { GlowButton } from "./GlowButton";
import { glowLook } from "./glow-look";

interface RadioChipsProps<Value> {
  /** What is chosen here, for screen readers. */
  label: string;
  choices: readonly { value: Value; label: string; spoken?: string }[];
  /** One that isn't among the choices leaves them all open. */
  chosen: Value | null;
  onChoose: (value: Value) => void;
  /** All in sight, unless said; else in a row that they share, or that scrolls in its card. */
  row?: "shared" | "scrolling";
}

/** The answers to one question of a form. */
export function RadioChips<Value extends string | number>(props: RadioChipsProps<Value>) {
  const { label, choices, chosen, onChoose, row } = props;
  const scroll = useRef<ScrollView>(null);
  const group = (
    <View
      role="radiogroup"
      aria-label={label}
      style={[styles.chips, row !== "scrolling" && styles.wrapping]}
    >
      {choices.map(({ value, label, spoken = label }) => (
        <GlowButton
          key={value}
          role="radio"
          label={label}
          aria-label={spoken}
          aria-checked={value === chosen}
          tone={value === chosen ? "bright" : "quiet"}
          onPress={() => onChoose(value)}
          // What is chosen from the start may stand far behind the others.
          onLayout={({ nativeEvent: { layout } }) => {
            if (value !== chosen) return;
            onceDrawn(() => scroll.current?.scrollTo({ x: layout.x, animated: false }));
          }}
          style={[styles.chip, row === "shared" && styles.sharing]}
        />
      ))}
    </View>
  );
  if (row !== "scrolling") return group;
  return (
    <SideScroll ref={scroll} edge={glowLook.card.padding}>
      {group}
    </SideScroll>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: "row", gap: 8 },
  wrapping: { flexWrap: "wrap" },
  chip: { minWidth: 48, minHeight: 48 },
  sharing: { flex: 1, paddingHorizontal: 4 },
});
