import { StyleSheet, View } from "react-native";
import { LONGEST_NOTE } from "../../services/finds/typed-find";
import { GlowField } from "../../ui/glow/GlowField";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { LineIcon } from "../../ui/LineIcon";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";
import { detailIcons } from "./detail-icons";
import { SectionCard } from "./SectionCard";
import { type NoteOptions, useNote } from "./use-note";

/** The user's own words on a find. Typing redraws nothing else of the page. */
export function NoteCard(props: NoteOptions) {
  const note = useNote(props);
  const state = note.isSaved ? "Saved live" : "Unsaved";
  return (
    <SectionCard
      heading="Your note"
      icon={detailIcons.note}
      side={<Text style={styles.state}>{note.isSaving ? "Saving…" : state}</Text>}
    >
      <GlowField
        multiline
        aria-label="Your note"
        placeholder="A line for yourself — why you saved this, who it’s for…"
        focusColor={homeOnGlow.ink}
        maxLength={LONGEST_NOTE}
        value={note.text}
        onChangeText={note.type}
        onBlur={note.save}
        after={
          <View style={styles.mark}>
            <LineIcon path={detailIcons.draw} size={16} color={homeOnGlow.muted} />
          </View>
        }
      />
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  state: { ...glowText.caption, ...italicFace() },
  mark: { alignSelf: "flex-end", paddingBottom: 14, pointerEvents: "none" },
});
