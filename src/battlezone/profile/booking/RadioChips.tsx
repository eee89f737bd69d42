import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../../ui/glow/GlowButton";

interface RadioChipsProps<Value> {
  /** What is chosen here. */
  label: string;
  choices: readonly { value: Value; label: string; spoken?: string }[];
  chosen: Value | null;
  onChoose: (value: Value) => void;
  /** They share one row, where others go on below. */
  shareRow?: boolean;
}

/** The answers to one question of a form. */
export const RadioChips = <Value extends string | number>(props: RadioChipsProps<Value>) => (
  <View role="radiogroup" aria-label={props.label} style={styles.chips}>
    {props.choices.map(({ value, label, spoken = label }) => (
      <GlowButton
        key={value}
        role="radio"
        label={label}
        aria-label={spoken}
        aria-checked={value === props.chosen}
        tone={value === props.chosen ? "bright" : "quiet"}
        onPress={() => props.onChoose(value)}
        style={[styles.chip, props.shareRow && styles.sharing]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  chip: { minWidth: 48, minHeight: 48 },
  sharing: { flex: 1, paddingHorizontal: 4 },
});
