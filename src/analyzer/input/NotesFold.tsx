import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { GlowField } from "../../ui/glow/GlowField";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";

interface NotesFoldProps {
  text: string;
  onChange: (text: string) => void;
  isBusy: boolean;
}

/** Wishes for the analysis, folded away until somebody has some. */
export function NotesFold({ text, onChange, isBusy }: NotesFoldProps) {
  const [isOpen, setOpen] = useState(text.trim() !== "");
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
        <GlowField
          multiline
          aria-label="Notes"
          value={text}
          editable={!isBusy}
          placeholder="Tone, niche, CTA, or words to avoid"
          onChangeText={onChange}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fold: { gap: 10 },
  head: { alignSelf: "flex-start" },
});
