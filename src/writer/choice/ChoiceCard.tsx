import { useState } from "react";
import { StyleSheet, useWindowDimensions } from "react-native";
import { glowLook } from "../../ui/glow/glow-look";
import { ChoiceButton } from "./ChoiceButton";
import type { StyleChoice } from "./style-choices";

interface ChoiceCardProps {
  item: StyleChoice;
  onPress: () => void;
}

/** A style on a card of its own, which keeps its own mark. */
export function ChoiceCard({ item, onPress }: ChoiceCardProps) {
  const [picked, setPicked] = useState(false);
  const minWidth = NARROWEST * useWindowDimensions().fontScale;
  return (
    <ChoiceButton
      choice={item}
      picked={picked}
      onPress={() => {
        setPicked(true);
        onPress();
      }}
      style={[styles.card, { minWidth }]}
    />
  );
}

/** In larger letters the styles stand below each other, rather than break their names. */
const NARROWEST = 100;

const styles = StyleSheet.create({
  card: { ...glowLook.card, gap: 4, flexGrow: 1, flexBasis: "45%" },
});
