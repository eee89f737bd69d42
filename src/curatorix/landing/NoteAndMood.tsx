/*
 * Shows a card with a free note and a row of moods to choose from. Both values belong to the
 * parent: the card passes changes up and draws what comes back.
 */
import { StyleSheet, View } from "react-native";
import { SHARE_MOODS } from "../../services/finds/share-moods";
import { LONGEST_NOTE } from "../../services/finds/typed-find";
import { ChoiceChips } from "../../ui/glow/ChoiceChips";
import { GlowField } from "../../ui/glow/GlowField";
import { useLines } from "../../ui/use-lines";
import { CardHead } from "./CardHead";
import { landingLook } from "./landing-look";

interface NoteAndMoodProps {
  note: string;
  onChangeNote: (note: string) => void;
  /** The id of a mood, "" for none. */
  mood: string;
  onChangeMood: (mood: string) => void;
  editable: boolean;
}

/** What the user wants to remember about a share. */
export function NoteAndMood(props: NoteAndMoodProps) {
  const { note, onChangeNote, mood, onChangeMood, editable } = props;
  const lines = useLines();
  // The field's least height is its padding, 10 above and 10 below, plus 22 for each line: 64 if
  // lines(2) gives 2. Past 120 it stops growing. Choosing the mood that is already chosen sends
  // "", which takes it back.
  return (
    <View style={landingLook.card}>
      <CardHead title="Personal Note or Vibe" state="Optional" />
      <GlowField
        multiline
        aria-label="Personal note"
        placeholder="e.g. reference for the new tactile menu animations..."
        maxLength={LONGEST_NOTE}
        value={note}
        onChangeText={onChangeNote}
        editable={editable}
        style={[styles.note, { minHeight: 20 + 22 * lines(2) }]}
      />
      <ChoiceChips
        choices={SHARE_MOODS}
        chosen={mood}
        pressScale={0.95}
        onChoose={(id) => onChangeMood(id === mood ? "" : id)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ note: { maxHeight: 120, paddingVertical: 10 } });
