import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../../ui/glow/GlowButton";

interface RadioChipsProps {
  /** What is chosen, for screen readers. */
  label: string;
  choices: readonly { id: string; label: string }[];
  /** One that isn't among the choices leaves them all open. */
  chosen: string;
  onChoose: (id: string) => void;
}

/** One choice of a form. */
export const RadioChips = ({ label, choices, chosen, onChoose }: RadioChipsProps) => (
  <View role="radiogroup" aria-label={label} style={styles.chips}>
    {choices.map((choice) => (
      <GlowButton
        key={choice.id}
        role="radio"
        label={choice.label}
        aria-checked={choice.id === chosen}
        tone={choice.id === chosen ? "bright" : "quiet"}
        onPress={() => onChoose(choice.id)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ chips: { flexDirection: "row", flexWrap: "wrap", gap: 8 } });
