/*
 * Draws a pill that folds a notes field in and out. The text belongs to the parent, which passes
 * it in and hears of edits through onChange; just the fold, the focus and the last text seen are
 * state here. While folded the field isn't mounted at all, so the notes outlive folding because
 * the parent holds them.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { GrowingField } from "../../ui/GrowingField";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";

interface NotesFoldProps {
  text: string;
  onChange: (text: string) => void;
  /**
   * Locks the field against typing, while the pill can still fold it.
   */
  isBusy: boolean;
}

/** Wishes for the analysis, folded away until somebody has some. */
export function NotesFold({ text, onChange, isBusy }: NotesFoldProps) {
  // Blank notes count as none: "  " starts folded, "dry" starts open. React reads this value on
  // the first render only, so later texts need the comparison below.
  const [isOpen, setOpen] = useState(text.trim() !== "");
  const [shown, setShown] = useState(text);
  // Setting state during render makes React render again at once. setShown has to be part of it:
  // without it the two texts would differ on each pass and React would give up with too many
  // renders. While the text stays the same, a fold that was closed by hand stays closed.
  if (text !== shown) {
    setShown(text);
    // Notes that are back after a failure would go along unseen.
    if (text.trim()) setOpen(true);
  }
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={styles.fold}>
      <CalmButton
        aria-label={isOpen ? "Hide notes" : "Show notes"}
        aria-expanded={isOpen}
        pressScale={0.98}
        onPress={() => setOpen(!isOpen)}
        style={[glowLook.pill, glowLook.chip, styles.head]}
      >
        <Text style={glowText.label}>Notes</Text>
        <LineIcon path={isOpen ? icons.up : icons.down} size={16} color={homeOnGlow.ink} />
      </CalmButton>
      {isOpen && (
        <View style={[styles.box, isFocused && styles.lit]}>
          <GrowingField
            aria-label="Notes"
            value={text}
            ink={homeOnGlow.ink}
            maxHeight={MOST_HIGH}
            editable={!isBusy}
            placeholder="Tone, niche, CTA, or words to avoid"
            onChangeText={onChange}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
          />
        </View>
      )}
    </View>
  );
}

/** What is below stays within reach. */
const MOST_HIGH = 240;

const styles = StyleSheet.create({
  fold: { gap: 10 },
  head: { alignSelf: "flex-start" },
  box: {
    flexDirection: "row",
    minHeight: 92,
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeGlowCardPlate,
  },
  lit: { borderColor: homeOnGlow.ink },
});
