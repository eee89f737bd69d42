/*
 * Lists the styles as rows of a single card and remembers which was pressed last. Since one id is
 * kept for the whole menu, picking another row takes the mark off the former.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { ChoiceButton } from "./ChoiceButton";
import type { StyleChoice } from "./style-choices";

interface RewriteMenuProps {
  choices: readonly StyleChoice[];
  onPick: (id: string) => void;
}

/** The styles as the rows of one card, of which one is picked at a time. */
export function RewriteMenu({ choices, onPick }: RewriteMenuProps) {
  // Matches no choice, so the menu starts without a mark.
  const [picked, setPicked] = useState("");
  return (
    <View style={styles.card}>
      {choices.map((choice, position) => (
        <ChoiceButton
          key={choice.id}
          choice={choice}
          picked={choice.id === picked}
          onPress={() => {
            setPicked(choice.id);
            onPick(choice.id);
          }}
          style={[styles.row, position > 0 && styles.ruled]}
        />
      ))}
    </View>
  );
}

/**
 * Without padding the rows reach the edges of the card, and the hidden overflow cuts a picked
 * row's background to its shape.
 */
const styles = StyleSheet.create({
  card: { ...glowLook.card, gap: 0, padding: 0, overflow: "hidden" },
  row: { paddingHorizontal: 18, paddingVertical: 14 },
  ruled: { borderTopWidth: 1, borderColor: homeOnGlow.line },
});
