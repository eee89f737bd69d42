/*
 * Draws a choice as a row of chips, with an optional heading. The chosen id lives with the caller:
 * a press only reports an id through `onChoose`, and the highlight moves once `chosen` comes back
 * changed. The row either wraps or scrolls sideways, with the same chips inside both.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { homeOnGlow } from "../../ui/glow/glow";
import { writerLook } from "../../ui/glow/glow-look";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";

interface ChipChoice {
  /**
   * Serves as the React key and is compared with `chosen`, so it must be unique within one list.
   */
  id: string;
  label: string;
  emoji: string;
  /** Drawn in place of the emoji. */
  icon?: string;
}

interface ChoiceChipsProps {
  title?: string;
  choices: readonly ChipChoice[];
  /**
   * An id that matches none of the choices leaves every chip plain.
   */
  chosen: string;
  onChoose: (id: string) => void;
  /** Keeps every chip in sight, where the others scroll sideways. */
  wraps?: boolean;
  pressScale?: number;
}

/** Chips of which one is always chosen. */
export function ChoiceChips({ title, choices, wraps = false, ...props }: ChoiceChipsProps) {
  const chips = choices.map((choice) => <Chip key={choice.id} choice={choice} {...props} />);
  // In the scrolling row, "handled" lets a chip take a tap while the keyboard is up, where the tap
  // would otherwise only close it.
  return (
    <View style={styles.section}>
      {title && (
        <View style={styles.head}>
          <Text style={[writerLook.caption, writerLook.capitals]}>{title}</Text>
          <Text style={writerLook.caption}>SELECT ONE</Text>
        </View>
      )}
      {wraps ? (
        <View style={[styles.chips, styles.wrapping]}>{chips}</View>
      ) : (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.scroll}
          contentContainerStyle={[styles.chips, styles.scrolled]}
        >
          {chips}
        </ScrollView>
      )}
    </View>
  );
}

interface ChipProps extends Pick<ChoiceChipsProps, "chosen" | "onChoose" | "pressScale"> {
  choice: ChipChoice;
}

function Chip({ choice: { id, label, emoji, icon }, chosen, onChoose, pressScale }: ChipProps) {
  const isChosen = id === chosen;
  // `false` for a chip that isn't chosen, which React Native skips in a list of styles.
  const ink = isChosen && writerLook.onBright;
  return (
    <CalmButton
      aria-label={label}
      aria-selected={isChosen}
      pressScale={pressScale}
      onPress={() => onChoose(id)}
      style={[writerLook.pill, isChosen && writerLook.bright]}
    >
      {icon ? (
        <LineIcon path={icon} size={16} color={isChosen ? homeOnGlow.plate : homeOnGlow.ink} />
      ) : (
        <Text style={[writerLook.label, ink]}>{emoji}</Text>
      )}
      <Text style={[writerLook.label, ink]}>{label}</Text>
    </CalmButton>
  );
}

/**
 * Taken off as a negative margin and given back as padding, so the row scrolls out to the page's
 * edge while its first chip still starts level with the title: -20 + 20 = 0.
 */
const EDGE = 20;

const styles = StyleSheet.create({
  section: { gap: 10 },
  head: { flexDirection: "row", justifyContent: "space-between" },
  chips: { flexDirection: "row", gap: 8 },
  wrapping: { flexWrap: "wrap" },
  // From edge to edge of the page, with room for the shadows.
  scroll: { flexGrow: 0, marginHorizontal: -EDGE, marginVertical: -8 },
  scrolled: { paddingHorizontal: EDGE, paddingVertical: 8 },
});
