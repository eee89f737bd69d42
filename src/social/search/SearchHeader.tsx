/*
 * Draws the top of the search: a heading with the back and sort buttons, and below it a row with
 * the button that opens the field. Both toggles show a state that the parent owns. A press merely
 * reports that it happened, and the parent decides what the next state is.
 */
import { StyleSheet, View } from "react-native";
import { Dot } from "../../ui/Dot";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowHeader } from "../../ui/glow/GlowHeader";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { IconButton } from "../../ui/glow/IconButton";
import { icons } from "../../ui/icons";
import { homeLook } from "../../ui/look/home-look";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";

interface SearchHeaderProps {
  /**
   * Cut at the first blank: "Where to go" is headed "Where". An empty title, or one that starts
   * with a blank, leaves "" as its first piece and is headed "Search".
   */
  title: string;
  /**
   * Changes the label and the expanded state of the search button. The field itself is drawn by
   * the parent.
   */
  isFieldOpen: boolean;
  /** From A to Z, rather than in the order of the search. */
  isSorted: boolean;
  onBack: () => void;
  /**
   * A request rather than an order to close: the parent may keep the field open.
   */
  onToggleField: () => void;
  onToggleSorted: () => void;
}

/**
 * The sort button shows the order in force, "A–Z" or "FILTER", while its spoken label names what a
 * press would do. Whoever changes one of the two has to keep the other in step.
 */
export function SearchHeader(props: SearchHeaderProps) {
  const { title, isFieldOpen, isSorted, onBack, onToggleField, onToggleSorted } = props;
  return (
    <>
      <GlowHeader
        title={title.split(/\s/)[0] || "Search"}
        aside={
          <View style={styles.aside}>
            <Text style={styles.find}>find</Text>
            <Dot />
          </View>
        }
        backLabel="Go back"
        backPressScale={0.94}
        onBack={onBack}
      >
        <GlowButton
          label={isSorted ? "A–Z" : "FILTER"}
          aria-label={isSorted ? "Sort by recent" : "Sort A to Z"}
          aria-selected={isSorted}
          tone={isSorted ? "bright" : "quiet"}
          icon={icons.sliders}
          pressScale={0.94}
          onPress={onToggleSorted}
          style={styles.sort}
        />
      </GlowHeader>
      <View style={styles.below}>
        <View style={styles.place}>
          <Dot color={homeLook.emerald} />
          <Text style={styles.placeText}>local index</Text>
        </View>
        <IconButton
          label={isFieldOpen ? "Search field" : "Search"}
          icon={icons.search}
          expanded={isFieldOpen}
          pressScale={0.94}
          onPress={onToggleField}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  aside: { ...glowLook.row, gap: 4 },
  find: { ...glowText.title, ...italicFace() },
  sort: { gap: 6, paddingHorizontal: 10 },
  // Under the title, behind the back button.
  below: { ...glowLook.row, paddingStart: 72, paddingEnd: 16, paddingBottom: 8 },
  place: { ...glowLook.row, ...glowLook.badge, flexShrink: 1, gap: 4, paddingHorizontal: 8 },
  placeText: { ...glowText.caption, ...glowText.capitals, flexShrink: 1, letterSpacing: 0 },
});
