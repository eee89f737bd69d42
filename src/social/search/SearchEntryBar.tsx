/*
 * Draws a one-line bar with a magnifier and the placeholder as its words. Nothing can be typed
 * into it: it keeps no text, and a press goes straight to onPress.
 */
import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { useReduceMotion } from "../../ui/reduce-motion";
import { ScalePressable } from "../../ui/ScalePressable";
import { Text } from "../../ui/text";

interface SearchEntryBarProps {
  /**
   * Also the label for a screen reader, so it must make sense without the icon. Too long a text is
   * cut at one line.
   */
  placeholder: string;
  onPress: () => void;
}

/** Looks like a search field, and opens the search. */
export const SearchEntryBar = ({ placeholder, onPress }: SearchEntryBarProps) => (
  <ScalePressable
    accessibilityRole="search"
    static={useReduceMotion()}
    aria-label={placeholder}
    onPress={onPress}
    style={styles.bar}
  >
    <LineIcon path={icons.search} size={18} color={homeOnGlow.muted} />
    <Text numberOfLines={1} style={styles.text}>
      {placeholder}
    </Text>
  </ScalePressable>
);

/**
 * The radius is half of the least height, 26 of 52, which makes the ends full half circles.
 */
const styles = StyleSheet.create({
  bar: {
    ...glowLook.row,
    ...glowLook.chip,
    minHeight: 52,
    paddingHorizontal: 18,
    borderWidth: 2,
    borderRadius: 26,
  },
  text: { ...glowText.lede, flex: 1, fontSize: 16 },
});
