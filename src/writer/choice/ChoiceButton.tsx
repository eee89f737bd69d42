/*
 * Draws one style as a button with its name and a short description, plus a further line once it
 * is picked. It keeps no state: the caller says whether it is picked and marks it on a press.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { sentence } from "../../words/sentence";
import type { StyleChoice } from "./style-choices";

interface ChoiceButtonProps {
  choice: StyleChoice;
  picked: boolean;
  onPress: () => void;
  /**
   * Comes after the button's own style and before the picked one, so the background of a picked
   * button wins over one given here.
   */
  style: StyleProp<ViewStyle>;
}

export function ChoiceButton({ choice, picked, onPress, style }: ChoiceButtonProps) {
  const label = sentence(choice.label);
  return (
    <CalmButton
      aria-label={label}
      aria-selected={picked}
      onPress={onPress}
      style={[styles.button, style, picked && styles.picked]}
    >
      <Text style={styles.label}>{label}</Text>
      <Text style={glowText.lede}>{sentence(choice.lede)}</Text>
      {picked && <Text style={glowText.caption}>Opens the draft.</Text>}
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  button: { gap: 4 },
  picked: { backgroundColor: homeOnGlow.plate },
  label: { ...glowText.label, fontSize: 18, lineHeight: 24 },
});
