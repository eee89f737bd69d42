import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { MarkButton } from "../../../ui/glow/MarkButton";
import { Text } from "../../../ui/text";
import type { PostReaction, ReactionKind } from "../../core/reactions";

interface PostReactionsProps {
  reactions: readonly PostReaction[];
  isPickerOpen: boolean;
  onTogglePicker: () => void;
  /** Gives one, or takes it back. */
  onReact: (kind: ReactionKind) => void;
}

/** What others and the user gave for a post, and the way to give more. */
export function PostReactions(props: PostReactionsProps) {
  const { reactions, isPickerOpen, onTogglePicker, onReact } = props;
  const given = (kind: ReactionKind) => reactions.find((reaction) => reaction.kind === kind);
  return (
    <>
      {isPickerOpen && (
        <View style={styles.row}>
          {REACTION_MARKS.map(({ kind, glyph, label }) => {
            const isMine = given(kind)?.mine ?? false;
            return (
              <MarkButton
                key={kind}
                aria-label={isMine ? `Remove ${label}` : label}
                aria-selected={isMine}
                isOn={isMine}
                onPress={() => onReact(kind)}
              >
                <Text style={styles.glyph}>{glyph}</Text>
              </MarkButton>
            );
          })}
        </View>
      )}
      <View style={styles.row}>
        {REACTION_MARKS.map(({ kind, glyph, label }) => {
          const { count = 0, mine = false } = given(kind) ?? {};
          return (
            count > 0 && (
              <MarkButton
                key={kind}
                aria-label={`${label}, ${count}`}
                aria-selected={mine}
                isOn={mine}
                onPress={() => onReact(kind)}
              >
                <Text style={[glowText.label, !mine && styles.others]}>{`${glyph} ${count}`}</Text>
              </MarkButton>
            )
          );
        })}
        <MarkButton
          aria-label="React"
          aria-expanded={isPickerOpen}
          isOn={isPickerOpen}
          onPress={onTogglePicker}
        >
          <Text style={glowText.label}>React</Text>
        </MarkButton>
      </View>
    </>
  );
}

/** In the order in which they are offered. */
const REACTION_MARKS: readonly { kind: ReactionKind; glyph: string; label: string }[] = [
  { kind: "heart", glyph: "❤️", label: "Heart" },
  { kind: "fire", glyph: "🔥", label: "Fire" },
  { kind: "clap", glyph: "👏", label: "Clap" },
  { kind: "laugh", glyph: "😄", label: "Laugh" },
];

const styles = StyleSheet.create({
  row: { ...glowLook.wrap, rowGap: 12 },
  glyph: { fontSize: 20, lineHeight: 28 },
  others: { color: homeOnGlow.muted },
});
