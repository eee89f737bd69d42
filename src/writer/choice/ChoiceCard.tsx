import { useState } from "react";
import { StyleSheet } from "react-native";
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
  return (
    <ChoiceButton
      choice={item}
      picked={picked}
      onPress={() => {
        setPicked(true);
        onPress();
      }}
      style={styles.card}
    />
  );
}

const styles = StyleSheet.create({
  card: { ...glowLook.card, gap: 4, flexGrow: 1, flexBasis: "45%" },
});
